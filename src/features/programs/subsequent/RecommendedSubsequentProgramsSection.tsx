import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { useEffect, useMemo, useRef } from 'react';
import { FlatList, type ViewProps } from 'react-native';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { ThumbnailTemplates } from '~/core/schemaEnums';
import { ContentComponent } from '~/features/catalogue/cards/ContentComponent';
import { getContentInfo } from '~/features/catalogue/contentInfo';
import { MySpaceSection } from '~/features/catalogue/MySpaceSection';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { os } from '~/platform/os';
import { DeleteMySubsequentProgramsButton } from './DeleteMySubsequentProgramsButton';
import { GET_MY_SUBSEQUENT_PROGRAMS_SOURCE_PROGRAM, type SubsequentProgram } from './documents';

type RecommendedSubsequentProgramsSectionProps = ViewProps & { programs: SubsequentProgram[] };

/** Where to go on after the latest program, on Training. */
export function RecommendedSubsequentProgramsSection({ programs, ...view }: RecommendedSubsequentProgramsSectionProps) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  const { data } = useQuery(GET_MY_SUBSEQUENT_PROGRAMS_SOURCE_PROGRAM, { fetchPolicy: 'cache-first' });
  const sourceProgramName = data?.me?.recommendedSubsequentProgramsSourceProgram?.title.localized;
  const list = useRef<FlatList>(null);

  // Android keeps the offset of a longer list.
  useEffect(() => {
    if (os === 'android' && programs.length > 0) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [programs.length]);

  return (
    <MySpaceSection
      {...view}
      label={
        sourceProgramName
          ? i18n._('After {sourceProgramName}', { sourceProgramName })
          : i18n._('After your latest program')
      }
      labelRightNode={<DeleteMySubsequentProgramsButton />}
      gapHandledByListPadding
    >
      <FlatList
        ref={list}
        {...horizontalScroll}
        data={programs}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <MyRecommendedSubsequentProgramCard program={item} />}
        onScrollEndDrag={() =>
          void analytics.logListScroll({ listName: 'subsequent-programs', listType: 'subsequent-programs' })
        }
        contentContainerStyle={{ paddingHorizontal: margins.x4, paddingTop: margins.x4, paddingBottom: margins.x8 }}
      />
    </MySpaceSection>
  );
}

function MyRecommendedSubsequentProgramCard({ program }: { program: SubsequentProgram }) {
  const info = useMemo(() => {
    const content = { ...program.content, displayName: program.title, program };
    const card = getContentInfo({ content, pageContext: NavigationTabRef.Training });
    return {
      ...card,
      id: program.id,
      thumbnailUrl: card.thumbnailUrl || program.content.thumbnailUrl || '',
      canHaveCoverTitle: false,
      publicationDate: null,
    };
  }, [program]);
  return <ContentComponent template={ThumbnailTemplates.BigImage} categoryOrContentOrSessionInfo={info} />;
}
