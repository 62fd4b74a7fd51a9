import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { GearIcon } from '~/app/atoms/icons/interfaceIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import type { useVideoQualitySwitch } from './useVideoQualitySwitch';
import { VideoQualitySwitchModal } from './VideoQualitySwitchModal';

const hitSlop = { top: 16, right: 16, left: 16 };

type VideoQualitySwitchProps = Pick<
  ReturnType<typeof useVideoQualitySwitch>,
  'renditions' | 'currentQuality' | 'onSelectQuality'
>;

/** Opens the choice of a video's quality. */
export function VideoQualitySwitch(quality: VideoQualitySwitchProps) {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  const { isModalVisible, toggleModal, hideModal } = useModal();
  return (
    <>
      <AppPressable accessibilityLabel={i18n._('Video quality')} hitSlop={hitSlop} onPress={toggleModal}>
        <GearIcon size={20} color={overMedia} />
      </AppPressable>
      <VideoQualitySwitchModal {...quality} isVisible={isModalVisible} hide={hideModal} />
    </>
  );
}
