/*
 * Lists the days of a meal plan in the order of `mealPlan.days`, each as a button to mark it
 * beside a card that opens it. The position in the array decides both the number shown and which
 * day is the last, so the order of the array matters.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import type { MealPlan } from '~/features/mealPlans/documents';
import { DoneMealPlanDayButton } from '~/features/mealPlans/enrollment/DoneMealPlanDayButton';
import { openMealPlanDay } from '~/features/mealPlans/openMealPlanDay';

/** The days of a meal plan, each done or not. */
export function MealPlanDays({ mealPlan }: { mealPlan: MealPlan }) {
  const { i18n } = useLingui();
  // The last day is told by its position: with 7 days it is the one at index 6. A plan without
  // days shows the title alone.
  return (
    <Days>
      <Title accessibilityRole="header">{i18n._('The meal plan')}</Title>
      {mealPlan.days.map((day, index, { length }) => (
        <MealPlanDay key={day.id} day={day} mealPlan={mealPlan} index={index} isLastDay={index === length - 1} />
      ))}
    </Days>
  );
}

type MealPlanDayProps = { day: MealPlan['days'][number]; mealPlan: MealPlan; index: number; isLastDay: boolean };

function MealPlanDay({ day, mealPlan, index, isLastDay }: MealPlanDayProps) {
  const { i18n } = useLingui();
  // The index stays zero-based when it is handed to `openMealPlanDay`; one is added just for the
  // label, so index 0 reads "Day 1". Button and card get the same `isLastDay`, so marking the day
  // here and opening it agree on whether it ends the plan.
  return (
    <Row>
      <DoneMealPlanDayButton mode="icon-button" mealPlan={mealPlan} mealPlanDay={day} isLastDay={isLastDay} />
      <DayCard onPress={() => openMealPlanDay({ id: day.id, index, isLastDay, mealPlan })}>
        <Name>{i18n._('Day {0}', { 0: index + 1 })}</Name>
      </DayCard>
    </Row>
  );
}

const Days = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

/**
 * Takes the width that the button leaves in the row.
 */
const DayCard = styled(Card)`
  flex: 1;
`;

const Name = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme }) => theme.colors.text.card};
`;
