import { useLingui } from '@lingui/react';
import { useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { RoundButton } from '~/app/atoms/RoundButton/RoundButton';
import { dateService } from '~/core/dates/dateService';
import { describePhoto } from '../describePhoto';
import type { TransformationPhoto } from '../documents';
import { EncryptedImage } from '../EncryptedImage';
import { getSingleSelectedPhotoSelector } from '../transformationPhotosViewerSlice';
import { usePhotoDialogs } from '../usePhotoDialogs';
import { DateTag } from './DateTag';
import { PhotoPlaceholder } from './PhotoPlaceholder';
import { PhotoFrame } from './ViewerFrame';

const BUTTON_SIZE = 36;

export function SingleViewer({ transformationPhotos }: { transformationPhotos: readonly TransformationPhoto[] }) {
  const photo = useSelector(getSingleSelectedPhotoSelector(transformationPhotos));
  return <PhotoFrame>{photo ? <SinglePhoto key={photo.id} photo={photo} /> : <PhotoPlaceholder />}</PhotoFrame>;
}

const SinglePhoto = ({ photo }: { photo: TransformationPhoto }) => (
  <>
    <Photo remoteUrl={photo.asset.url} accessible accessibilityLabel={describePhoto(photo)} />
    <ButtonsSingleViewer transformationPhoto={photo} />
  </>
);

function ButtonsSingleViewer({ transformationPhoto }: { transformationPhoto: TransformationPhoto }) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { askForDate, askForDeletion, dialogs } = usePhotoDialogs(transformationPhoto);
  const date = dateService.formatISOStringDate(transformationPhoto.calendarDateOfTaking, 'dd/MM/yyyy');
  return (
    <Buttons>
      <AppPressable onPress={askForDate} accessibilityLabel={`${i18n._('Change photo date')}, ${date}`}>
        <DateTag date={date} style={{ height: BUTTON_SIZE }} />
      </AppPressable>
      <RoundButton
        size={BUTTON_SIZE}
        color={colors.text.overMedia}
        accessibilityLabel={i18n._('Delete the picture')}
        onPress={askForDeletion}
      >
        <TrashIcon outline size={20} color={colors.text.overLightMedia} />
      </RoundButton>
      {dialogs}
    </Buttons>
  );
}

const Photo = styled(EncryptedImage)`
  width: 100%;
  height: 100%;
`;

const Buttons = styled.View`
  position: absolute;
  bottom: ${({ theme }) => theme.margins.x4}px;
  left: ${({ theme }) => theme.margins.x4}px;
  right: ${({ theme }) => theme.margins.x4}px;
  flex-direction: row;
  align-items: flex-end;
  justify-content: flex-end;
  gap: ${({ theme }) => theme.margins.x2}px;
`;
