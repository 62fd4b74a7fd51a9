import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useExerciseTutorial } from '../session/useExerciseTutorial';
import { ExerciseSetItem } from './ExerciseSetItem';
import { ExerciseSetTutorial } from './ExerciseSetTutorial';
import { type ExerciseSet, getBodyAreasFirstIndexExercises } from './exerciseSet';

/** The sets of a session, one below the other. */
export function ExerciseSets({ exerciseList }: { exerciseList: { exerciseSets: ExerciseSet[] } }) {
  const { exerciseSets } = exerciseList;
  const { tutorialSetId, acknowledgeTutorial } = useExerciseTutorial(exerciseSets);
  const firstSetWithBodyAreas = exerciseSets.find(({ exercises }) => getBodyAreasFirstIndexExercises(exercises) !== -1);
  return exerciseSets.map((exerciseSet, index) => (
    <ExerciseSetSection
      key={exerciseSet.id}
      index={index}
      exerciseSet={exerciseSet}
      isFirstSectionBodyAreas={exerciseSet === firstSetWithBodyAreas}
      withTutorial={exerciseSet.id === tutorialSetId}
      onTutorialAcknowledge={acknowledgeTutorial}
    />
  ));
}

type ExerciseSetSectionProps = {
  index: number;
  exerciseSet: ExerciseSet;
  /** The first exercise of the session that tells its muscles is in this set, and shows them from the start. */
  isFirstSectionBodyAreas: boolean;
  withTutorial: boolean;
  onTutorialAcknowledge: () => void;
};

function ExerciseSetSection({
  index,
  exerciseSet,
  isFirstSectionBodyAreas,
  withTutorial,
  onTutorialAcknowledge,
}: ExerciseSetSectionProps) {
  const number = `${index + 1}.`;
  return (
    <Section>
      <Header accessibilityRole="header">
        <Title>{number}</Title>
        <Name>{exerciseSet.name.localized}</Name>
      </Header>
      {withTutorial && <ExerciseSetTutorial exerciseSet={exerciseSet} onAcknowledge={onTutorialAcknowledge} />}
      <ExerciseSetItem exerciseSet={exerciseSet} isFirstSectionBodyAreas={isFirstSectionBodyAreas} />
    </Section>
  );
}

const Section = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x6}px;
`;

const Header = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
`;

const Name = styled(Title)`
  flex: 1;
`;
