import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { Exercise } from './Exercise';
import { ExerciseSeries } from './ExerciseSeries';
import { type ExerciseSet, getBodyAreasFirstIndexExercises, getPartName } from './exerciseSet';
import { AbsoluteLoop, DotWithPartName, PartContainer, PartContent } from './Loop';

type ExerciseSetItemProps = { exerciseSet: ExerciseSet; isFirstSectionBodyAreas: boolean };

/** The exercises of a set. A loop ties several together: they are done in a row, round after round. */
export function ExerciseSetItem({
  exerciseSet: { exercises, seriesItems },
  isFirstSectionBodyAreas,
}: ExerciseSetItemProps) {
  const { i18n } = useLingui();
  const isMultiParts = exercises.length > 1;
  const openedIndex = isFirstSectionBodyAreas ? getBodyAreasFirstIndexExercises(exercises) : -1;
  return (
    <Surface>
      <Row>
        {isMultiParts && <AbsoluteLoop />}
        <Column>
          {exercises.length === 0 && <Notice>{i18n._('The exercises will be published soon.')}</Notice>}
          {exercises.map((exercise, index) => (
            <Exercise
              key={exercise.id}
              exercise={exercise}
              partName={getPartName(index, exercises)}
              isLast={index === exercises.length - 1}
              isMultiParts={isMultiParts}
              isBodyAreasInitiallyOpened={index === openedIndex}
            />
          ))}
          {!!seriesItems?.length && (
            <PartContainer $isMultiParts={isMultiParts}>
              {isMultiParts && <DotWithPartName partName={i18n._('Rest')} />}
              <Rounds $isMultiParts={isMultiParts}>
                <ExerciseSeries repetitionsSeriesItem={seriesItems} />
              </Rounds>
            </PartContainer>
          )}
        </Column>
      </Row>
    </Surface>
  );
}

const Surface = styled(Card)`
  padding-left: ${({ theme }) => theme.margins.x2}px;
`;

const Row = styled.View`
  flex-direction: row;
`;

const Column = styled.View`
  flex: 1;
`;

const Notice = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  padding-left: ${({ theme }) => theme.margins.x2}px;
  color: ${({ theme }) => theme.colors.text.card};
`;

const Rounds = styled(PartContent)`
  margin-top: ${({ theme }) => theme.margins.x2}px;
`;
