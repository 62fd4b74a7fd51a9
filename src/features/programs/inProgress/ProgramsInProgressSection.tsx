import { useLingui } from '@lingui/react';
import { FlatList } from 'react-native';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { JoinIcon } from '~/app/atoms/icons/programIcons';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { NO_LIST_CONTENT_FOUND_ICON_SIZE, NoListContentFound } from '~/app/atoms/NoListContentFound/NoListContentFound';
import { SearchContentType } from '~/core/schemaEnums';
import { MySpaceSection } from '~/features/catalogue/MySpaceSection';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { EnrolledProgram } from '../progressDocuments';
import { ProgramInProgressPortraitCard } from './ProgramInProgressPortraitCard';

type ProgramsInProgressSectionProps = {
  programsInProgress?: EnrolledProgram[];
  loadMore: () => Promise<unknown>;
  isLoadingMore: boolean;
  retryLoadMore?: () => void;
  placeholderImageUrl?: string;
};

/** What the user trains with, on My space. */
export function ProgramsInProgressSection({
  programsInProgress = [],
  placeholderImageUrl,
  ...paging
}: ProgramsInProgressSectionProps) {
  const { i18n } = useLingui();
  const isEmpty = programsInProgress.length === 0;
  return (
    <MySpaceSection
      label={i18n._('My programs in progress')}
      onPress={() => navigate('ProgramsInProgress')}
      disabled={isEmpty}
    >
      {isEmpty ? (
        <NoProgramInProgress imageUrl={placeholderImageUrl} />
      ) : (
        <ProgramsInProgressList programs={programsInProgress} {...paging} />
      )}
    </MySpaceSection>
  );
}

type ProgramsInProgressListProps = Pick<
  ProgramsInProgressSectionProps,
  'loadMore' | 'isLoadingMore' | 'retryLoadMore'
> & {
  programs: EnrolledProgram[];
};

function ProgramsInProgressList({ programs, loadMore, ...paging }: ProgramsInProgressListProps) {
  const { margins } = useTheme();
  return (
    <FlatList
      {...horizontalScroll}
      data={programs}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <ProgramInProgressPortraitCard program={item} />}
      onEndReachedThreshold={0.5}
      onEndReached={loadMore}
      onScrollEndDrag={() =>
        void analytics.logListScroll({ listName: 'programs-in-progress', listType: 'programs-in-progress' })
      }
      ListFooterComponent={<NextPageFooter {...paging} />}
      ListFooterComponentStyle={{ justifyContent: 'center' }}
      // The cards' shadows need the room.
      style={{ marginVertical: -margins.x4 }}
      contentContainerStyle={{ gap: margins.x4, padding: margins.x4 }}
    />
  );
}

function NoProgramInProgress({ imageUrl = '' }: { imageUrl?: string }) {
  const { i18n } = useLingui();
  return (
    <NoListContentFound
      title={i18n._('Start with joining a Program')}
      subtitle={i18n._('You will find your program here')}
      imageUrl={imageUrl}
      cta={{
        title: i18n._('Join'),
        onPress: () =>
          navigate('SearchAndFiltersResults', {
            type: SearchContentType.Program,
            pageContext: NavigationTabRef.Training,
          }),
        IconComponent: SmallJoinIcon,
      }}
    />
  );
}

const SmallJoinIcon = ({ color }: { color: string }) => (
  <JoinIcon size={NO_LIST_CONTENT_FOUND_ICON_SIZE} color={color} />
);
