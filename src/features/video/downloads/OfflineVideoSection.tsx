import { useLingui } from '@lingui/react';
import { ScrollView } from 'react-native';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { DownloadIcon } from '~/app/atoms/icons/interfaceIcons';
import { NO_LIST_CONTENT_FOUND_ICON_SIZE, NoListContentFound } from '~/app/atoms/NoListContentFound/NoListContentFound';
import { useSetting } from '~/core/hooks/useSetting';
import { useReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { SearchContentType, SettingName } from '~/core/schemaEnums';
import { MySpaceSection } from '~/features/catalogue/MySpaceSection';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { DownloadVideoContent } from './DownloadVideoContent';
import { type VideoDownloadInfo, videoDownloadInfoSelector } from './videoDownloadSlice';

/** The videos that the user has taken along, on My space. */
export function OfflineVideoSection() {
  const { i18n } = useLingui();
  const { isAvailable } = useReduxPersistAvailability();
  const downloads = useSelector(videoDownloadInfoSelector);
  const [first, second] = downloads;
  if (!isAvailable) return null;
  return (
    <MySpaceSection
      label={i18n._('My offline sessions')}
      disabled={!first}
      onPress={() => navigate('OfflineVideos')}
      gapHandledByListPadding={!!second}
    >
      {!first && <NoOfflineVideos />}
      {first && !second && <DownloadVideoContent isOnlyContent videoDownloadInfo={first} />}
      {second && <OfflineVideoList videoDownloadsInfo={downloads} />}
    </MySpaceSection>
  );
}

function NoOfflineVideos() {
  const { i18n } = useLingui();
  const { setting } = useSetting(SettingName.HomeMyOfflineVideosImage, { context: { ignoreNetworkError: true } });
  return (
    <NoListContentFound
      title={i18n._("You don't have any offline sessions")}
      subtitle={i18n._('Download your favorite sessions and find them here')}
      imageUrl={setting?.image?.url ?? ''}
      cta={{
        title: i18n._('Download'),
        onPress: () =>
          navigate('SearchAndFiltersResults', {
            type: SearchContentType.Video,
            pageContext: NavigationTabRef.Training,
          }),
        IconComponent: SmallDownloadIcon,
      }}
    />
  );
}

const SmallDownloadIcon = ({ color }: { color: string }) => (
  <DownloadIcon size={NO_LIST_CONTENT_FOUND_ICON_SIZE} color={color} />
);

/** There are five at most. */
function OfflineVideoList({ videoDownloadsInfo }: { videoDownloadsInfo: VideoDownloadInfo[] }) {
  const { margins } = useTheme();
  return (
    <ScrollView
      {...horizontalScroll}
      onScrollEndDrag={() => void analytics.logListScroll({ listName: 'offline-videos', listType: 'offline-videos' })}
      contentContainerStyle={{ paddingTop: margins.x4, paddingLeft: margins.x4, paddingBottom: margins.x8 }}
    >
      {videoDownloadsInfo.map(info => (
        <DownloadVideoContent key={info.video.id} videoDownloadInfo={info} />
      ))}
    </ScrollView>
  );
}
