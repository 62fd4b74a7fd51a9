import { useLingui } from '@lingui/react';
import { View } from 'react-native';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { CameraIcon } from '~/app/atoms/icons/interfaceIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import femaleFigure from '~/assets/images/femaleFigure.webp';
import maleFigure from '~/assets/images/maleFigure.webp';
import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { getAndParseAsyncStorageItem, stringifyAndSetAsyncStorageItem } from '~/core/persistence/asyncStorageItem';
import { Gender } from '~/core/schemaEnums';
import { useMyGender } from '~/features/profile/useMyGender';
import { openTab } from '~/navigation/navigate';

/** Shorter programs hardly change a body. */
const LEAST_WEEKS = 4;

/** Whether to invite the user to take photos before a program changes their body: until they have closed it once. */
export function useTransformationModal(weekCount: number) {
  const { isModalVisible, showModal, hideModal } = useModal();
  const key = AsyncStorageKey.hasAlreadySeenProgramTransformationModal;

  async function showOnce() {
    if (weekCount < LEAST_WEEKS) return;
    const hasSeen = await getAndParseAsyncStorageItem(key, false).catch(() => true);
    if (!hasSeen) showModal();
  }
  function close() {
    hideModal();
    stringifyAndSetAsyncStorageItem(key, true).catch(recordSilently('Remembering the invitation to take photos'));
  }
  return { isVisible: isModalVisible, showOnce, close };
}

type TransformationModalProps = { isVisible: boolean; close: () => void };

export function TransformationModal({ isVisible, close }: TransformationModalProps) {
  const { i18n } = useLingui();

  function goToMyTransformation() {
    close();
    openTab('MyProfile', { focusOn: 'myTransformation' });
  }

  return (
    <ModalWithTitle visible={isVisible} onRequestClose={close} title={i18n._('Track your body transformation 💪')}>
      <TransformationPreview />
      <AppButton title={i18n._('Take photo')} LeftComponent={PhotoIcon} onPress={goToMyTransformation} />
    </ModalWithTitle>
  );
}

const PhotoIcon = ({ color, maxSize }: { color: string; maxSize: number }) => (
  <CameraIcon color={color} size={maxSize} />
);

/** In each picture the person stands elsewhere: these bring them to the middle. */
const figures = {
  MALE: { source: maleFigure, shift: '0%' },
  FEMALE: { source: femaleFigure, shift: '-16%' },
} as const;

/** One person on two days, side by side as in the profile. */
function TransformationPreview() {
  const { gender } = useMyGender();
  const { source, shift } = figures[gender ?? Gender.Female];
  return (
    <Photos aria-hidden>
      <Photo $isAfter={false}>
        <Figure source={source} contentFit="contain" style={{ transform: [{ translateX: shift }, { scaleX: 1.12 }] }} />
      </Photo>
      <Photo $isAfter>
        <Figure source={source} contentFit="contain" style={{ transform: [{ translateX: shift }] }} />
      </Photo>
    </Photos>
  );
}

const Photos = styled.View`
  flex-direction: row;
  gap: 2px;
  width: 70%;
  aspect-ratio: 0.8307511737089202;
  margin: ${({ theme }) => theme.margins.x4}px 0;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  overflow: hidden;
`;

const Photo = styled(View)<{ $isAfter: boolean }>`
  flex: 1;
  padding: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x1}px;
  background-color: ${({ theme, $isAfter }) =>
    $isAfter ? theme.colors.deprecated_lightSeaGreen : theme.colors.background.components.PhotoPlaceholder};
`;

const Figure = styled(AppImage)`
  flex: 1;
`;
