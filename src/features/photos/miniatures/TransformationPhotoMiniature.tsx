import { useLingui } from '@lingui/react';
import { ActivityIndicator } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { SelectedIcon } from '~/app/atoms/icons/bodyIcons';
import { NumberIcon } from '~/app/atoms/NumberIcon/NumberIcon';
import { describePhoto } from '../describePhoto';
import type { TransformationPhoto } from '../documents';
import { EncryptedImage } from '../EncryptedImage';
import { getPhotoSelectionStateSelector, togglePhoto } from '../transformationPhotosViewerSlice';
import { usePhotoDialogs } from '../usePhotoDialogs';
import { useMiniaturePhotoActionSheet } from './useMiniaturePhotoActionSheet';

type TransformationPhotoMiniatureProps = { transformationPhoto: TransformationPhoto; size: number };

/** A press shows the photo or takes it away, a long one offers to change it. */
export function TransformationPhotoMiniature({ transformationPhoto, size }: TransformationPhotoMiniatureProps) {
  const { i18n } = useLingui();
  const { colors, fonts } = useTheme();
  const dispatch = useDispatch();
  const selection = useSelector(getPhotoSelectionStateSelector(transformationPhoto.id));
  const { askForDate, askForDeletion, isDeleting, dialogs } = usePhotoDialogs(transformationPhoto);
  const { onOpenActionSheet } = useMiniaturePhotoActionSheet(askForDeletion, askForDate);

  const number = (value: number) => (
    <NumberIcon
      size={size / 3}
      number={value}
      style={{ backgroundColor: colors.text.overMedia }}
      textStyle={[fonts.title_M.textStyle, { color: colors.text.overLightMedia }]}
    />
  );
  const shown = {
    NONE: undefined,
    SINGLE: { badge: <SelectedIcon size={size / 3} />, place: i18n._('shown') },
    LEFT: { badge: number(1), place: i18n._('shown on the left') },
    RIGHT: { badge: number(2), place: i18n._('shown on the right') },
  }[selection];

  return (
    <>
      <Square
        $size={size}
        accessibilityRole="button"
        accessibilityLabel={[describePhoto(transformationPhoto), shown?.place].filter(Boolean).join(', ')}
        accessibilityState={{ selected: !!shown, busy: isDeleting }}
        onPress={() => dispatch(togglePhoto(transformationPhoto.id))}
        onLongPress={onOpenActionSheet}
      >
        <Photo remoteUrl={transformationPhoto.asset.url} />
        {(isDeleting || shown) && (
          <>
            <Veil />
            <Cover>{isDeleting ? <ActivityIndicator color={colors.text.overMedia} /> : shown?.badge}</Cover>
          </>
        )}
      </Square>
      {dialogs}
    </>
  );
}

const Square = styled(AppPressable)<{ $size: number }>`
  width: ${({ $size }) => $size}px;
  height: ${({ $size }) => $size}px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  overflow: hidden;
`;

const Photo = styled(EncryptedImage)`
  width: 100%;
  height: 100%;
`;

const Cover = styled.View`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
`;

const Veil = styled.View`
  position: absolute;
  inset: 0;
  background-color: ${({ theme }) => theme.colors.background.dimmer};
  opacity: 0.4;
`;
