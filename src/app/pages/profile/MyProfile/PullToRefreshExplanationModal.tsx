/*
 * Opens a modal that pictures the pull gesture, unless storage says that the user has understood
 * it. The stored flag takes time to read, so an effect waits for it before deciding. Only "Got it"
 * stores the flag. Closing the modal in another way just hides it, and it returns the next time
 * the component is mounted.
 */
import { useLingui } from '@lingui/react';
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { recordSilently } from '~/core/errors/recordSilently';
import { useSafeColorScheme } from '~/core/hooks/useSafeColorScheme';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedRef } from '~/core/persistence/usePersistedRef';
import profileExplanationDark from './profileExplanationDark.webp';
import profileExplanationLight from './profileExplanationLight.webp';

/** Shows how to pull the page down, whenever it is drawn, until the user says that this is understood. */
export function PullToRefreshExplanationModal() {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  const { width } = useWindowDimensions();
  // Unknown until the first layout, and the picture's width is estimated from the window until
  // then. Afterwards three margins are taken off the measured width: with a margin of 24, content
  // of 300 leaves 228.
  const [contentWidth, setContentWidth] = useState<number>();
  const { isModalVisible, showModal, hideModal } = useModal();
  const { readOnlyRef, setRefValue, isPersistedValueLoading } = usePersistedRef(
    AsyncStorageKey.hasAlreadySeenPullToRefreshExplanationModal,
    false,
  );

  useEffect(() => {
    // Until loading ends, the ref can't be relied on. Deciding earlier could show the modal to
    // someone who has already dismissed it for good.
    if (!isPersistedValueLoading && !readOnlyRef.current) showModal();
  }, [isPersistedValueLoading, readOnlyRef, showModal]);

  return (
    <ModalWithTitle title={i18n._('Updating data')} visible={isModalVisible} onRequestClose={hideModal}>
      <Content onLayout={({ nativeEvent }) => setContentWidth(nativeEvent.layout.width)}>
        <ExplanationImage width={contentWidth ? contentWidth - 3 * margins.x6 : width - 4 * margins.x6} />
        <AppButton
          title={i18n._('Got it')}
          onPress={() => {
            // Closes at once instead of waiting for storage. If the write fails, the error is
            // recorded and the explanation may simply come up again later.
            hideModal();
            setRefValue(true).catch(recordSilently('Remembering an explanation'));
          }}
        />
      </Content>
    </ModalWithTitle>
  );
}

/**
 * Only the width is given, and the height follows from the ratio: a width of 244 makes it 393
 * high.
 */
function ExplanationImage({ width }: { width: number }) {
  const { i18n } = useLingui();
  const picture = useSafeColorScheme() === 'dark' ? profileExplanationDark : profileExplanationLight;
  return (
    <>
      <AppImage source={picture} style={{ width, aspectRatio: 244 / 393 }} />
      <Text>{i18n._('Swipe down from page top to refresh your data')}</Text>
    </>
  );
}

const Content = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
`;

const Text = styled(AppText)`
  text-align: center;
  color: ${({ theme }) => theme.colors.text.modal};
`;
