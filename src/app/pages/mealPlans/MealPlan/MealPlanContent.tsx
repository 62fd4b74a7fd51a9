/*
 * Lays out the body of a meal plan's page from one `mealPlan` object: pictures, progress,
 * presentation, an optional category of further contents, the days and, at the bottom, the way to
 * leave. The parts that need the plan get that same object, so a new one from above updates them
 * together. `Leaving` keeps the state of its form in `useUnenrollModal`: the link opens the form,
 * and confirming or cancelling goes back into the same hook.
 */
import { useLingui } from '@lingui/react';
import { View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { FormReasonsModal } from '~/app/atoms/FormReasonsModal/FormReasonsModal';
import { ProgressionBar } from '~/app/atoms/ProgressionBar/ProgressionBar';
import { Category } from '~/features/catalogue/home/Category';
import { CarouselContentImageList } from '~/features/catalogue/presentation/CarouselContentImageList';
import type { MealPlan } from '~/features/mealPlans/documents';
import { getMealPlanProgressionPercentage, getMealPlanProgressState } from '~/features/mealPlans/mealPlanProgress';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { MealPlanDays } from './MealPlanDays';
import { MealPlanPresentation } from './MealPlanPresentation';
import { useUnenrollModal } from './useUnenrollModal';

export function MealPlanContent({ mealPlan }: { mealPlan: MealPlan }) {
  const { fonts } = useTheme();
  const { mainImage, extraImages, myProgress, additionalContentsCategory } = mealPlan;
  // The main image comes first in the carousel, then the extra ones in their own order: one main
  // and two extra images give three. Without a category its wrapping View is left out too, since
  // an empty View would still take a gap of the column.
  return (
    <Column>
      <CarouselContentImageList images={[mainImage, ...extraImages.map(({ image }) => image)]} />
      <Progress>
        <ProgressionBar
          progressionValue={getMealPlanProgressionPercentage(myProgress)}
          withText
          textStyle={fonts.title_S.textStyle}
          animated
        />
      </Progress>
      <MealPlanPresentation mealPlan={mealPlan} />
      {additionalContentsCategory && (
        <View>
          <Category category={additionalContentsCategory} pageContext={NavigationTabRef.Nutrition} />
        </View>
      )}
      <MealPlanDays mealPlan={mealPlan} />
      <Leaving mealPlan={mealPlan} />
    </Column>
  );
}

/** How many days are left to whom follows the meal plan, and the way out. */
function Leaving({ mealPlan }: { mealPlan: MealPlan }) {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  const unenrollModal = useUnenrollModal(mealPlan);
  // Without progress the count falls back to 0, which hides the sentence below but not the link. A
  // count of 1 takes the singular form, 6 the plural.
  const remainingDays = mealPlan.myProgress?.remainingDaysCount ?? 0;
  // The form stands outside the condition on the progress state. If the state changes while the
  // form is open, the link goes away but the form stays mounted.
  return (
    <>
      {getMealPlanProgressState(mealPlan) === 'nextDayAvailable' && (
        <LeavingBlock>
          {remainingDays > 0 && (
            <Remaining>
              {i18n._(
                '{remainingDays, plural, one {Only {remainingDays} day left before the end! Success is on the way 🧑🏻‍🍳} other {Only {remainingDays} days left before the end! Success is on the way 🧑🏻‍🍳}}',
                { remainingDays },
              )}
            </Remaining>
          )}
          <AppLinkTouchable
            text={i18n._('Unenroll from the meal plan')}
            color={overPage}
            onPress={unenrollModal.showUnenrollModal}
          />
        </LeavingBlock>
      )}
      <FormReasonsModal
        testId="UNENROLL"
        title={i18n._('Why do you want to stop ?')}
        confirmLabel={i18n._('Unenroll')}
        reasons={unenrollModal.unenrollmentReasons}
        isVisible={unenrollModal.isUnenrollModalVisible}
        confirmAction={unenrollModal.onConfirmUnenrollMealPlan}
        cancelAction={unenrollModal.hideUnenrollModal}
      />
    </>
  );
}

/**
 * Sets no padding at the sides, so that the carousel can take the full width. Blocks that need a
 * margin, such as `Progress` and `LeavingBlock`, bring their own.
 */
const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x6}px;
  padding-bottom: ${({ theme }) => theme.margins.x6}px;
`;

const Progress = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const LeavingBlock = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Remaining = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
`;
