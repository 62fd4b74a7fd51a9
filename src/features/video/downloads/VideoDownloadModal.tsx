/*
 * Shows a dialog with advice before a video download, and starts the download when the user
 * confirms. The tick for "Don't show anymore" lives in local state and reaches the store through
 * confirm, so ticking it and then closing the dialog changes nothing for the next time. The caller
 * owns the visibility and the download itself, and passes both in as callbacks.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Checkbox } from '~/app/atoms/Checkbox/Checkbox';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { markVideoDownloadTutorialAsSeen } from './videoDownloadSlice';

type VideoDownloadModalProps = { isModalVisible: boolean; hideModal: () => void; download: () => void };

/** Says what a download takes, until the user has had enough of it. */
export function VideoDownloadModal({ isModalVisible, hideModal, download }: VideoDownloadModalProps) {
  const { i18n } = useLingui();
  const dispatch = useDispatch();
  const [isLastTime, setIsLastTime] = useState(false);
  // Both the checkbox and the text beside it use this label. The text is hidden from screen
  // readers, so that they don't read it twice, but a press on it still toggles the tick.
  const lastTimeLabel = i18n._("Don't show anymore");

  // Closes the dialog before the download begins, so that nothing download does has to wait for it
  // or close it.
  function confirm() {
    hideModal();
    if (isLastTime) dispatch(markVideoDownloadTutorialAsSeen());
    download();
  }

  return (
    <ModalWithTitle title={i18n._('Download video')} visible={isModalVisible} onRequestClose={hideModal}>
      <Texts>
        <AppText>
          {i18n._('Do not leave the app during the download, even if the navigation may be slowed down.')}
        </AppText>
        <AppText>{i18n._('The video can be up to 1.5GB in size depending on its length.')}</AppText>
        <AppText>
          {i18n._(
            'Once downloaded, you will be able to play it in the "My offline sessions" section in the "My space" tab.',
          )}
        </AppText>
      </Texts>
      <Choice>
        <Checkbox value={isLastTime} onValueChange={setIsLastTime} accessibilityLabel={lastTimeLabel} />
        <ChoiceLabel aria-hidden onPress={() => setIsLastTime(!isLastTime)}>
          <AppText>{lastTimeLabel}</AppText>
        </ChoiceLabel>
      </Choice>
      <AppButton title={i18n._('Download')} onPress={confirm} />
    </ModalWithTitle>
  );
}

const Texts = styled.View`
  width: 100%;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Choice = styled.View`
  flex-direction: row;
  align-items: center;
  width: 100%;
  margin: ${({ theme }) => theme.margins.x4}px 0;
`;

/**
 * Lets a long translation wrap within the row instead of running past its edge.
 */
const ChoiceLabel = styled(AppPressable)`
  flex-shrink: 1;
`;
