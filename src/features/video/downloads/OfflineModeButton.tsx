import { useLingui } from '@lingui/react';
import { useSelector } from 'react-redux';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { navigate } from '~/navigation/navigate';
import { hasDownloadedVideosSelector } from './videoDownloadSlice';

/** Leads from an error to what plays without a network. */
export function OfflineModeButton() {
  const { i18n } = useLingui();
  const hasDownloadedVideos = useSelector(hasDownloadedVideosSelector);
  if (!hasDownloadedVideos) return null;
  return <AppButton title={i18n._('Offline mode')} outline onPress={() => navigate('OfflineVideos')} />;
}
