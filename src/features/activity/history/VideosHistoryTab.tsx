import { useLingui } from '@lingui/react';
import { endOfMonth } from 'date-fns';
import { useMemo, useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { TimerUndoIcon } from '~/app/atoms/icons/contentIcons';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { DEFAULT_NO_CONTENT_FOUND_ICON_SIZE, NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { PageList } from '~/app/atoms/PageList/PageList';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { dateService } from '~/core/dates/dateService';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { GET_VIDEOS_SEEN_HISTORY, type SeenVideoActivity } from './documents';
import { FillingLoader } from './FillingLoader';
import { VideoHistoryItem } from './VideoHistoryItem';
import { VideosSeenPeriodList } from './VideosSeenPeriodList';

const PAGE_LENGTH = 10;

/** The videos that the user has seen in a year, month by month. */
export function VideosHistoryTab({ year }: { year: number }) {
  const months = useMemo(() => listMonths(year), [year]);
  const [selectedMonth, selectMonth] = useState(months[0]);
  return (
    <>
      <VideosSeenPeriodList months={months} selectedMonth={selectedMonth} onSelectMonth={selectMonth} />
      <MonthlyVideos key={selectedMonth.getTime()} month={selectedMonth} />
    </>
  );
}

/** The first days of the months that have begun, the latest first. */
function listMonths(year: number) {
  const now = new Date();
  const monthCount = year === now.getFullYear() ? now.getMonth() + 1 : 12;
  return Array.from({ length: monthCount }, (_, age) => new Date(year, monthCount - 1 - age, 1));
}

function MonthlyVideos({ month }: { month: Date }) {
  const { margins } = useTheme();
  const { videosSeen, loading, error, refetch, loadMore, ...paging } = useVideosHistory(month);
  if (loading && !videosSeen) return <FillingLoader />;
  return (
    <RefreshView refetch={refetch} hasError={!!error && !videosSeen} withoutScrollView>
      <PageList
        data={videosSeen}
        keyExtractor={({ id }) => id}
        renderItem={({ item: { hasDate, ...seenVideoActivity } }) => (
          <VideoHistoryItem seenVideoActivity={seenVideoActivity} hasDate={hasDate} />
        )}
        contentContainerStyle={{ flexGrow: 1, paddingTop: margins.x6 }}
        onEndReachedThreshold={0.1}
        onEndReached={loadMore}
        ListEmptyComponent={EmptyVideoHistory}
        ListFooterComponent={<NextPageFooter {...paging} />}
      />
    </RefreshView>
  );
}

function useVideosHistory(month: Date) {
  const { data, ...query } = usePaginatedQuery(GET_VIDEOS_SEEN_HISTORY, {
    variables: { input: { startDate: month.toISOString(), endDate: endOfMonth(month).toISOString() } },
    pagination: {
      limit: PAGE_LENGTH,
      getDataCount: ({ me }) => me?.seenVideoActivityHistory.seenVideoActivities.length ?? 0,
    },
  });
  const activities = data?.me?.seenVideoActivityHistory.seenVideoActivities;
  const videosSeen = useMemo(() => activities && markDays(activities), [activities]);
  return { ...query, videosSeen };
}

/** What can still be opened. The first entry of each day bears its date. */
function markDays(activities: SeenVideoActivity[]) {
  const knownDays = new Set<number>();
  return activities
    .filter(({ video }) => video.content)
    .map(activity => {
      const day = dateService.parseDate(activity.createdAt).getDate();
      const hasDate = !knownDays.has(day);
      knownDays.add(day);
      return { ...activity, hasDate };
    });
}

function EmptyVideoHistory() {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  return (
    <Filling
      icon={<TimerUndoIcon size={DEFAULT_NO_CONTENT_FOUND_ICON_SIZE} color={colors.text.iconOverPage} />}
      title={i18n._("You haven't trained this month")}
    />
  );
}

const Filling = styled(NoContentFound)`
  flex: 1;
`;
