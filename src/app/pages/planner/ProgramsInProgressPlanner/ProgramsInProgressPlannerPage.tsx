/*
 * Lists the programs the user is enrolled in, a few at a time, and lets one of them be put into
 * the planner. The paginated query feeds the list, which asks for more as its end comes near. A
 * press on a card's button stores that program in state, which mounts the modal for the new event,
 * and closing the modal clears the state again. Loading and error are passed on only while there
 * are no programs, so a reload does not hide those already shown.
 */
import { useLingui } from '@lingui/react';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { ProgramListIcon } from '~/app/atoms/icons/contentIcons';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { DEFAULT_NO_CONTENT_FOUND_ICON_SIZE, NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { PageList } from '~/app/atoms/PageList/PageList';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { ProgressionBar } from '~/app/atoms/ProgressionBar/ProgressionBar';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { graphql, type ResultOf } from '~/core/graphql';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { CardPicture } from '~/features/catalogue/cards/CardPicture';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { AddEventModal } from '~/features/planner/planning/AddEventModal';
import { getProgramProgression } from '~/features/programs/programProgression';
import { EnrolledProgramsFragment } from '~/features/programs/progressDocuments';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { openTab } from '~/navigation/navigate';
import { device } from '~/platform/device';

/**
 * Adds to the shared fragment the `content` id, which the modal needs to know what is planned.
 * `includeEnrolledUserCount` is not used in this text: GraphQL wants a variable that a spread
 * fragment uses to be declared by the operation. The fragment is passed in the array as well, so
 * that `graphql` can resolve the spread.
 */
const GET_ENROLLED_PROGRAMS_WITH_CONTENT_ID = graphql(
  `query myEnrolledProgramsWithContentId($limit: Int!, $offset: Int!, $includeEnrolledUserCount: Boolean = false) {
    me {
      id
      enrolledPrograms(limit: $limit, offset: $offset) { id ...EnrolledPrograms content { id } }
    }
  }`,
  [EnrolledProgramsFragment],
);

type Data = ResultOf<typeof GET_ENROLLED_PROGRAMS_WITH_CONTENT_ID>;
/**
 * `me` can be null, so that is stripped before the element type is taken from the list.
 */
type Program = NonNullable<Data['me']>['enrolledPrograms'][number];

const PAGE_LENGTH = 4;

/** The programs that the user follows, to plan their sessions. */
export function ProgramsInProgressPlannerPage() {
  const { i18n } = useLingui();
  const { margins, colors } = useTheme();
  const { columnWrapperStyle } = useColumnWrapperStyle();
  // Keeps the program itself and not a flag: its presence opens the modal and its content id tells
  // the modal what to plan. Each selection mounts the modal anew, which is why `isOpened` can be
  // constant.
  const [selectedProgram, setSelectedProgram] = useState<Program>();
  // `getDataCount` tells the hook how many programs an answer holds: 4 for a full page, and 0, not
  // undefined, when `me` is null.
  const { data, loading, error, refetch, loadMore, isLoadingMore, retryLoadMore } = usePaginatedQuery(
    GET_ENROLLED_PROGRAMS_WITH_CONTENT_ID,
    { pagination: { limit: PAGE_LENGTH, getDataCount: ({ me }: Data) => me?.enrolledPrograms.length ?? 0 } },
  );
  // Undefined means that no list is there, an empty array that the user follows no program. The
  // `!programs` checks below rely on the difference: an empty array ends the loading state and
  // lets the empty section appear.
  const programs = data?.me?.enrolledPrograms;

  // The list scrolls by itself, hence `withoutScrollView` around it. Without items its content
  // gets `flexGrow: 1`, so that the empty section can fill the height. The threshold of 0.1 counts
  // in visible list lengths: on a list 700 points high, loading starts within 70 points of the
  // end.
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={i18n._('Programs in progress')}
      withHeaderBottomShadow
      loading={loading && !programs}
    >
      <RefreshView refetch={refetch} hasError={Boolean(error) && !programs} withoutScrollView>
        <PageList
          data={programs}
          keyExtractor={({ id }) => id}
          numColumns={getNumColumns(false, device.isTablet)}
          columnWrapperStyle={columnWrapperStyle}
          contentContainerStyle={programs?.length ? { paddingVertical: margins.x6 } : { flexGrow: 1 }}
          onEndReachedThreshold={0.1}
          onEndReached={loadMore}
          ListFooterComponent={
            <NextPageFooter isLoadingMore={isLoadingMore} retryLoadMore={retryLoadMore} color={colors.text.overPage} />
          }
          ListEmptyComponent={<NoProgramSection />}
          renderItem={({ item: program }) => (
            <ColumnItemContainer>
              <ProgramInProgressCard
                program={program}
                buttonTitle={i18n._('Plan')}
                onPressButton={() => setSelectedProgram(program)}
              />
            </ColumnItemContainer>
          )}
        />
      </RefreshView>
      {selectedProgram && (
        <AddEventModal
          isOpened
          type="PlannerProgramEvent"
          contentId={selectedProgram.content.id}
          closeModal={() => setSelectedProgram(undefined)}
          closesPage
        />
      )}
    </PageWithHeader>
  );
}

/**
 * The message takes all free height, which keeps the button at the bottom. The title is put in
 * capitals after translation, so the translation key stays in normal case.
 */
function NoProgramSection() {
  const { i18n } = useLingui();
  return (
    <WholePage>
      <NoContentFound
        style={{ flex: 1 }}
        icon={<ProgramListIcon size={DEFAULT_NO_CONTENT_FOUND_ICON_SIZE} />}
        title={i18n._('No program in progress').toUpperCase()}
        subtitle={i18n._('Find the programs you joined here to plan them')}
      />
      <AppButton title={i18n._('Discover our programs')} onPress={() => openTab('Training')} />
    </WholePage>
  );
}

type ProgramInProgressCardProps = { program: Program; buttonTitle: string; onPressButton: () => void };

function ProgramInProgressCard({ program, buttonTitle, onPressButton }: ProgramInProgressCardProps) {
  const { title, image, expectedRegularSessionCount, myProgress } = program;
  // The percentage can be undefined, and then no bar is drawn. The check below compares with
  // undefined because 0 is a real value: a bare `0 &&` would drop the bar and leave a number
  // outside a text component, on which React Native throws.
  const { progressionPercentage } = getProgramProgression(expectedRegularSessionCount, true, myProgress);
  return (
    <Card>
      <CardPicture url={image?.appListUrlWithoutText ?? ''} aspectRatio={16 / 9}>
        <Shade colors={['transparent', 'rgba(0, 0, 0, 0.8)']}>
          <Texts>
            <Title numberOfLines={2}>{title.localized}</Title>
            {progressionPercentage !== undefined && (
              <ProgressionBar progressionValue={progressionPercentage} withText textStyle={percentageStyle} />
            )}
          </Texts>
          <AppButton buttonSize="SMALL" variant="overMedia" title={buttonTitle} onPress={onPressButton} />
        </Shade>
      </CardPicture>
    </Card>
  );
}

const percentageStyle = { color: 'white' };

const WholePage = styled.View`
  flex: 1;
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const Card = styled.View`
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
`;

/**
 * The gradient runs from transparent at the top to 80% black at the bottom, and `flex-end` puts
 * both the texts and the button at its dark end.
 */
const Shade = styled(LinearGradient)`
  flex-direction: row;
  align-items: flex-end;
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;

/**
 * Takes the width that the button leaves, so a long title wraps instead of pushing the button out.
 */
const Texts = styled.View`
  flex: 1;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.overMedia};
`;
