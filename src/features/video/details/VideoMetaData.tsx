import { useLingui } from '@lingui/react';
import { Fragment } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppTag } from '~/app/atoms/AppTag/AppTag';
import { AppText } from '~/app/atoms/AppText/AppText';
import { CoachInfo } from '~/features/catalogue/presentation/CoachInfo';
import { getAllCoachesWithProFirst, getCoachesLabel } from '~/features/catalogue/presentation/coaches';
import { getTagsListLabel, sortAndFilterTags } from '~/features/catalogue/tagLabels';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { DetailedVideo } from './documents';

type VideoMetaDataProps = {
  video: Partial<Pick<DetailedVideo, 'coaches' | 'exerciseTags' | 'mostPopularPrograms'>>;
  /** Without a connection, where a coach's contents can't be opened. */
  offline?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** What a video takes and trains, the programs around it and who coaches it. */
export function VideoMetaData({ video, offline, style }: VideoMetaDataProps) {
  const { coaches = [], exerciseTags = [], mostPopularPrograms = [] } = video;
  const hasTags = exerciseTags.length > 0;
  const hasPrograms = mostPopularPrograms.length > 0;
  const hasCoaches = coaches.length > 0;
  if (!hasTags && !hasPrograms && !hasCoaches) return null;
  return (
    <Box style={style}>
      {hasTags && <ExerciseTags tags={exerciseTags} />}
      {hasTags && hasPrograms && <Line />}
      {hasPrograms && <MostPopularPrograms mostPopularPrograms={mostPopularPrograms} />}
      {(hasTags || hasPrograms) && hasCoaches && <Line />}
      {hasCoaches && <Coaches coaches={coaches} offline={offline} />}
    </Box>
  );
}

function ExerciseTags({ tags }: { tags: DetailedVideo['exerciseTags'] }) {
  const { i18n } = useLingui();
  return sortAndFilterTags(tags)
    .filter(group => group.tags.length > 0)
    .map(group => (
      <Fragment key={group.name}>
        {!group.isFirst && <Line />}
        <Row>
          <Label>{i18n._('{0}:', { 0: group.name })}</Label>
          <Names>{getTagsListLabel(group.tags)}</Names>
        </Row>
      </Fragment>
    ));
}

function MostPopularPrograms({ mostPopularPrograms }: Pick<DetailedVideo, 'mostPopularPrograms'>) {
  const { i18n } = useLingui();
  const label = i18n._('{nbPrograms, plural, one {Associated program:} other {Popular associated programs:}}', {
    nbPrograms: mostPopularPrograms.length,
  });
  return (
    <WrappingRow>
      <Label numberOfLines={1}>{label}</Label>
      <FreeWidth />
      {mostPopularPrograms.map(({ id, title }) => (
        <ProgramTag
          key={id}
          name={title.localized}
          context="overPage"
          onPress={() => navigate('Program', { id, pageContext: NavigationTabRef.Training })}
        />
      ))}
    </WrappingRow>
  );
}

function Coaches({ coaches, offline }: Pick<DetailedVideo, 'coaches'> & { offline?: boolean }) {
  const { allCoachesWithProFirst, nbProfessionals, nbGuests } = getAllCoachesWithProFirst(coaches);
  return (
    <Row>
      <Label>{getCoachesLabel(nbProfessionals, nbGuests)}</Label>
      <Pictures>
        {allCoachesWithProFirst.map(({ id, ...coach }) => (
          <CoachInfo key={id} imageType="CIRCLE" offline={offline} {...coach} />
        ))}
      </Pictures>
    </Row>
  );
}

const Box = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
  border: 1.5px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Line = styled.View`
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
`;

const Names = styled(AppText)`
  flex: 1;
  text-align: right;
`;

const WrappingRow = styled.View`
  flex-direction: row;
  flex-wrap: wrap;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const FreeWidth = styled.View`
  flex-grow: 1;
`;

const ProgramTag = styled(AppTag).attrs(({ theme }) => ({ textStyle: theme.fonts.button_S.textStyle }))`
  margin: 0;
`;

const Pictures = styled.View`
  flex: 1;
  flex-direction: row;
  flex-wrap: wrap;
  justify-content: flex-end;
  gap: ${({ theme }) => theme.margins.x4}px;
`;
