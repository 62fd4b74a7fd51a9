import { useLingui } from '@lingui/react';
import type { ReactElement } from 'react';
import { useWindowDimensions } from 'react-native';
import { useTheme } from 'styled-components/native';
import { PageList } from '~/app/atoms/PageList/PageList';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import type { EnrollToProgram } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import type { Session } from '~/features/programs/sessionDocuments';
import { ComingSoon } from './ComingSoon';
import { getAirplayButtonViewportSizeCompatibilityMargin } from './getAirplayButtonViewportSizeCompatibilityMargin';
import { VideoItem } from './VideoItem';

type VideoSessionProps = {
  videos: Session['videos'];
  refetch: () => Promise<unknown>;
  enrollToProgram: EnrollToProgram;
  title: ReactElement;
  footer: ReactElement;
};

export function VideoSession({ videos, refetch, enrollToProgram, title, footer }: VideoSessionProps) {
  const { i18n } = useLingui();
  const theme = useTheme();
  const { width } = useWindowDimensions();
  const margin = getAirplayButtonViewportSizeCompatibilityMargin(width, theme);
  return (
    <RefreshView refetch={refetch} hasError={false} withoutScrollView>
      <PageList
        data={videos}
        keyExtractor={({ id }) => id}
        initialNumToRender={3}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ flexGrow: 1, paddingBottom: theme.margins.x8 }}
        ListHeaderComponent={title}
        ListEmptyComponent={<ComingSoon>{i18n._('The session will be published soon.')}</ComingSoon>}
        ListFooterComponent={footer}
        ListFooterComponentStyle={{ flexGrow: 1, justifyContent: 'flex-end' }}
        renderItem={({ item, index }) => (
          <VideoItem index={index} sessionVideo={item} enrollToProgram={enrollToProgram} horizontalMargin={margin} />
        )}
      />
    </RefreshView>
  );
}
