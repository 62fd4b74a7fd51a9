import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { CameraIcon } from '~/app/atoms/icons/interfaceIcons';
import type { PreviewType } from './useAchievementPreviews';

type ShareInstagramButtonProps = { customTitle?: string; onPress: () => void; shareType: PreviewType };

export function ShareInstagramButton({ customTitle, onPress, shareType }: ShareInstagramButtonProps) {
  const { i18n } = useLingui();

  function share() {
    void analytics.logShareInstagramClick({ shareType });
    onPress();
  }
  return (
    <AppButton
      title={customTitle ?? i18n._('Share as an Instagram story')}
      allowSeveralLines
      LeftComponent={StoryIcon}
      onPress={share}
    />
  );
}

const StoryIcon = ({ color, maxSize }: { color: string; maxSize: number }) => (
  <CameraIcon size={maxSize} color={color} />
);
