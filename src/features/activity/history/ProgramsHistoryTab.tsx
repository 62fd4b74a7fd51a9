import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ProgramListIcon, TrophyIcon } from '~/app/atoms/icons/contentIcons';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { DEFAULT_NO_CONTENT_FOUND_ICON_SIZE, NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { PageList } from '~/app/atoms/PageList/PageList';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { openTab } from '~/navigation/navigate';
import { device } from '~/platform/device';
import type { HistoryPeriod } from '../yearly/useActivityPeriods';
import { GET_FINISHED_PROGRAMS_HISTORY } from './documents';
import { FillingLoader } from './FillingLoader';
import { ProgramHistoryCard } from './ProgramHistoryCard';

const PAGE_LENGTH = 6;

/** The programs that the user finished in a year, or ever. */
export function ProgramsHistoryTab({ period }: { period: HistoryPeriod }) {
  const { margins } = useTheme();
  const { columnWrapperStyle } = useColumnWrapperStyle();
  const { finishedPrograms, finishedProgramsCount, loading, error, refetch, loadMore, ...paging } =
    useMyProgramsHistory(period);
  if (loading && !finishedPrograms) return <FillingLoader />;
  return (
    <RefreshView refetch={refetch} hasError={!!error && !finishedPrograms} withoutScrollView>
      <PageList
        data={finishedPrograms}
        keyExtractor={({ program }) => program.id}
        renderItem={({ item }) => (
          <ColumnItemContainer isGridLayout>
            <ProgramHistoryCard programHistory={item} shouldDisplayLatestFinishDate={period === 'global'} />
          </ColumnItemContainer>
        )}
        numColumns={getNumColumns(true, device.isTablet)}
        columnWrapperStyle={[columnWrapperStyle ?? { marginHorizontal: margins.x2 }, { marginBottom: margins.x4 }]}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: margins.x4 }}
        onEndReachedThreshold={0.1}
        onEndReached={loadMore}
        ListHeaderComponent={<FinishedCount count={finishedProgramsCount ?? 0} />}
        ListEmptyComponent={<EmptyProgramHistory isPreviousYear={isPreviousYear(period)} />}
        ListFooterComponent={<NextPageFooter {...paging} />}
      />
    </RefreshView>
  );
}

const isPreviousYear = (period: HistoryPeriod) => period !== 'global' && period !== new Date().getFullYear();

function useMyProgramsHistory(period: HistoryPeriod) {
  const { data, ...query } = usePaginatedQuery(GET_FINISHED_PROGRAMS_HISTORY, {
    variables: { input: period === 'global' ? {} : { year: period } },
    pagination: { limit: PAGE_LENGTH, getDataCount: ({ allTimeActivity }) => allTimeActivity.finishedPrograms.length },
  });
  const { finishedPrograms, finishedProgramsCount } = data?.allTimeActivity ?? {};
  return { ...query, finishedPrograms, finishedProgramsCount };
}

function FinishedCount({ count: finishedProgramsCount }: { count: number }) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  return (
    <CountBox>
      <CountLabel>
        {i18n._('{finishedProgramsCount, plural, one {Finished program} other {Finished programs}}', {
          finishedProgramsCount,
        })}
      </CountLabel>
      <Count>{finishedProgramsCount}</Count>
      <TrophyIcon type="filled" size={24} color={colors.text.iconOverPage} />
    </CountBox>
  );
}

function EmptyProgramHistory({ isPreviousYear }: { isPreviousYear: boolean }) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const icon = <ProgramListIcon size={DEFAULT_NO_CONTENT_FOUND_ICON_SIZE} color={colors.text.iconOverPage} />;
  if (isPreviousYear) return <Filling icon={icon} title={i18n._("You haven't finished a program")} />;
  return (
    <Filling
      icon={icon}
      title={i18n._("You haven't finished a program yet")}
      subtitle={i18n._('Put on your pair of sneakers, and come train with us!')}
      buttonProps={{ title: i18n._("Let's go"), buttonSize: 'SMALL', onPress: () => openTab('Training') }}
    />
  );
}

const CountBox = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  margin: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
  border: 1.5px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const CountLabel = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  flex: 1;
`;

const Count = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
`;

const Filling = styled(NoContentFound)`
  flex: 1;
`;
