import { useLingui } from '@lingui/react';
import { type ReactNode, useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppText } from '~/app/atoms/AppText/AppText';
import { CollapsibleCard } from '~/app/atoms/CollapsibleCard/CollapsibleCard';
import { PersonalNote } from '~/features/video/notes/PersonalNote';
import { PersonalNoteButton } from '~/features/video/notes/PersonalNoteButton';
import { Player } from '~/features/video/Player/Player';
import { BodyAreas } from './bodyAreas/BodyAreas';
import { ExerciseSeries } from './ExerciseSeries';
import { getMuscleTags, type SetExercise } from './exerciseSet';
import { DotWithPartName, PartContainer, PartContent } from './Loop';

type ExerciseProps = {
  exercise: SetExercise;
  /** Its letter among the exercises that are done in a row. */
  partName?: string;
  isLast: boolean;
  isMultiParts: boolean;
  isBodyAreasInitiallyOpened: boolean;
};

export function Exercise({ exercise, partName, isLast, isMultiParts, isBodyAreasInitiallyOpened }: ExerciseProps) {
  const { i18n } = useLingui();
  const { displayName, video, tempo, instructions } = exercise;
  const seriesItems = exercise.seriesItems ?? [];
  const note = { noteId: video.id, videoName: video.title ?? '' };
  const noteButton = <PersonalNoteButton {...note} hideLabel iconSize={24} />;
  return (
    <PartContainer $isMultiParts={isMultiParts}>
      {partName && <DotWithPartName partName={`${i18n._('Part')} ${partName.toUpperCase()}`} />}
      <Content $isMultiParts={isMultiParts}>
        <Name accessibilityRole="header" $isMultiParts={isMultiParts}>
          {displayName.localized}
        </Name>
        <Player video={video} skipActivityTracking={false} muteWhenMusicIsPlaying />
        {seriesItems.length > 0 && (
          <Series>
            <Heading
              title={i18n._(
                '{seriesCount, plural, one {Repetitions for the serie} other {Repetitions for the {seriesCount} series}}',
                { seriesCount: seriesItems.length },
              )}
            >
              {noteButton}
            </Heading>
            <ExerciseSeries repetitionsSeriesItem={seriesItems} />
          </Series>
        )}
        {tempo && (
          <Lines>
            <Heading title={i18n._('Tempo')}>{seriesItems.length === 0 && noteButton}</Heading>
            <Words>{tempo.localized}</Words>
          </Lines>
        )}
        {instructions && (
          <Lines>
            <Heading title={i18n._('Instructions')}>{seriesItems.length === 0 && !tempo && noteButton}</Heading>
            <Words>{instructions.localized}</Words>
          </Lines>
        )}
        {seriesItems.length === 0 && !tempo && !instructions && noteButton}
        <BodyAreasCard exercise={exercise} isInitiallyOpened={isBodyAreasInitiallyOpened} />
        <PersonalNote {...note} headerStyle={{ paddingTop: 0, paddingRight: 0 }} />
        {!isLast && <Separator />}
      </Content>
    </PartContainer>
  );
}

/** The note's button stands beside the first one. */
const Heading = ({ title, children }: { title: string; children: ReactNode }) => (
  <HeadingRow>
    <HeadingText>{title}</HeadingText>
    {children}
  </HeadingRow>
);

function BodyAreasCard({ exercise, isInitiallyOpened }: { exercise: SetExercise; isInitiallyOpened: boolean }) {
  const { i18n } = useLingui();
  const { colors, hitSlops } = useTheme();
  const [collapsed, setCollapsed] = useState(!isInitiallyOpened);
  const tags = getMuscleTags(exercise);
  if (tags.length === 0) return null;

  function toggleCollapse() {
    void analytics.logClickBodyAreasExercise({
      exerciseId: exercise.id,
      exerciseName: exercise.displayName.localized,
      previousIsCollapsed: collapsed,
    });
    setCollapsed(!collapsed);
  }

  return (
    <CollapsibleCard
      title={i18n._('Body areas')}
      color={colors.text.card}
      collapsed={collapsed}
      toggleCollapse={toggleCollapse}
      hitSlop={hitSlops.s3}
      testID="session.exercise.body_area_collapsible_button"
    >
      {!collapsed && <BodyAreas tags={tags} />}
    </CollapsibleCard>
  );
}

const Content = styled(PartContent)`
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Name = styled(AppText)<{ $isMultiParts: boolean }>`
  ${({ theme, $isMultiParts }) => theme.fonts[$isMultiParts ? 'title_M' : 'title_L'].css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const HeadingRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const HeadingText = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.card};
`;

const Series = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
`;

const Lines = styled.View`
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Words = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.card};
`;

const Separator = styled.View`
  height: 1.5px;
  margin-top: ${({ theme }) => theme.margins.x2}px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;
