import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import type { ExerciseSet } from './exerciseSet';

type ExerciseSetTutorialProps = { exerciseSet: ExerciseSet; onAcknowledge: () => void };

/** Explains a set of several exercises. */
export function ExerciseSetTutorial({
  exerciseSet: { exercises, seriesItems },
  onAcknowledge,
}: ExerciseSetTutorialProps) {
  const { i18n } = useLingui();
  const exerciseListLabel = i18n._('{0, select, 2 {A and B} 3 {A, B and C} other {A, B, C, etc.}}', {
    0: String(exercises.length),
  });
  const endsWithRest = seriesItems?.some(({ restTimeSeconds }) => !!restTimeSeconds);
  return (
    <Rows>
      <Explanation>
        {endsWithRest
          ? i18n._('Do the different parts ({exerciseListLabel}) in a row then rest', { exerciseListLabel })
          : i18n._('Do the different parts ({exerciseListLabel}) in a row', { exerciseListLabel })}
      </Explanation>
      <AppButton title={i18n._('I understand')} onPress={onAcknowledge} />
    </Rows>
  );
}

const Rows = styled(Card)`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Explanation = styled(AppText)`
  ${({ theme }) => theme.fonts.body_L.css}
  color: ${({ theme }) => theme.colors.text.card};
`;
