import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { PageList } from '~/app/atoms/PageList/PageList';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { ProgramInProgressPortraitCard } from '~/features/programs/inProgress/ProgramInProgressPortraitCard';
import { useMyProgramsInProgressData } from '~/features/programs/inProgress/useMyProgramsInProgressData';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { getPreviousScreenName } from '~/navigation/navigationState';
import type { ScreenProps } from '~/navigation/routes';
import { device } from '~/platform/device';

/** All programs that the user follows. */
export function ProgramsInProgressPage({ navigation }: ScreenProps<'ProgramsInProgress'>) {
  const { i18n } = useLingui();
  const { margins, colors } = useTheme();
  const { myProgramsInProgress, isLoading, loadMore, refetch, error, ...paging } = useMyProgramsInProgressData();
  const { columnWrapperStyle } = useColumnWrapperStyle();
  useLogVisit({
    logVisit: () => analytics.logProgramsInProgressVisit({ fromPage: getPreviousScreenName(navigation.getState()) }),
    logLeave: analytics.logProgramsInProgressLeave,
  });

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={i18n._('My programs in progress')}
      withHeaderBottomShadow
      loading={isLoading && !myProgramsInProgress?.length}
    >
      <RefreshView refetch={refetch} hasError={!!error && !myProgramsInProgress} withoutScrollView>
        <PageList
          data={myProgramsInProgress}
          keyExtractor={({ id }) => id}
          numColumns={getNumColumns(true, device.isTablet)}
          columnWrapperStyle={columnWrapperStyle}
          renderItem={({ item }) => (
            <ColumnItemContainer isGridLayout>
              <ProgramInProgressPortraitCard program={item} isFullWidth compact />
              <Spacer verticalUnit={4} />
            </ColumnItemContainer>
          )}
          onEndReachedThreshold={0.1}
          onEndReached={loadMore}
          ListFooterComponent={<NextPageFooter {...paging} color={colors.text.overPage} />}
          contentContainerStyle={{ paddingVertical: margins.x6, paddingHorizontal: margins.x2 }}
        />
      </RefreshView>
    </PageWithHeader>
  );
}
