import { useLingui } from '@lingui/react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';

type DownloadingVideoPlaceholderProps = {
  thumbnailUrl?: string;
  /** In percent. */
  progress: number;
  isCancelling: boolean;
  onCancel: () => void;
};

/** Stands in for a video while it comes to the device. */
export function DownloadingVideoPlaceholder({
  thumbnailUrl,
  progress,
  isCancelling,
  onCancel,
}: DownloadingVideoPlaceholderProps) {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  return (
    <Frame>
      <AppImage source={thumbnailUrl} style={[StyleSheet.absoluteFill, { opacity: 0.7 }]} />
      <Text>{i18n._('Download in progress...')}</Text>
      <Text>{`${progress}%`}</Text>
      <ActivityIndicator size="small" color={overMedia} />
      <AppButton
        title={i18n._('Cancel')}
        buttonSize="SMALL"
        variant="overMedia"
        loading={isCancelling}
        onPress={onCancel}
      />
    </Frame>
  );
}

const Frame = styled.View`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x1}px;
  background-color: ${({ theme }) => theme.colors.background.dimmer};
`;

const Text = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.overMedia};
  text-align: center;
  text-shadow: 0 0 6px rgba(0, 0, 0, 0.6);
`;
