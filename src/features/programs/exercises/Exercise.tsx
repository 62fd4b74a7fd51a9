import { useLingui } from '@lingui/react';
import { useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppText } from '~/app/atoms/AppText/AppText';
import { CollapsibleCard } from '~/app/atoms/CollapsibleCard/CollapsibleCard';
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
  return (
    <PartContainer $isMultiParts={isMultiParts}>
      {partName && <DotWithPartName partName={`${i18n._('Part')} ${partName.toUpperCase()}`} />}
      <Content $isMultiParts={isMultiParts}>
        <Name accessibilityRole="header" $isMultiParts={isMultiParts}>
          {displayName.localized}
        </Name>
        <Player video={video} muteWhenMusicIsPlaying />
        {seriesItems.length > 0 && (
          <>
            <Heading>
              {i18n._(
                '{seriesCount, plural, one {Repetitions for the serie} other {Repetitions for the {seriesCount} series}}',
                { seriesCount: seriesItems.length },
              )}
            </Heading>
            <Series>
              <ExerciseSeries repetitionsSeriesItem={seriesItems} />
            </Series>
          </>
        )}
        {tempo && <Explanation title={i18n._('Tempo')} text={tempo.localized} />}
        {instructions && <Explanation title={i18n._('Instructions')} text={instructions.localized} />}
        <BodyAreasCard exercise={exercise} isInitiallyOpened={isBodyAreasInitiallyOpened} />
        {!isLast && <Separator />}
      </Content>
    </PartContainer>
  );
}

const Explanation = ({ title, text }: { title: string; text: string }) => (
  <Lines>
    <Heading>{title}</Heading>
    <Words>{text}</Words>
  </Lines>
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

const Heading = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Series = styled.View`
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
