/*
 * Renders a fixed invitation for a user without a meal plan, whose button opens the Nutrition tab.
 * It reads no enrolment itself, so whoever renders it decides when it fits.
 */
import { useLingui } from '@lingui/react';
import { MealPlanListIcon } from '~/app/atoms/icons/contentIcons';
import { NO_LIST_CONTENT_FOUND_ICON_SIZE, NoListContentFound } from '~/app/atoms/NoListContentFound/NoListContentFound';
import noMealPlan from '~/assets/images/noMealPlan.webp';
import { MySpaceSection } from '~/features/catalogue/MySpaceSection';
import { openTab } from '~/navigation/navigate';

/** Invites the user to join a meal plan, on My space. Those in progress stand under today in the week's planner. */
export function MealPlanInProgressSection() {
  const { i18n } = useLingui();
  return (
    <MySpaceSection label={i18n._('My meal plan in progress')} disabled>
      <NoListContentFound
        title={i18n._("You don't have a meal plan in place")}
        subtitle={i18n._('Join a meal plan that matches your goals')}
        imageUrl={noMealPlan}
        cta={{ title: i18n._('Join'), onPress: () => openTab('Nutrition'), IconComponent: SmallMealPlanListIcon }}
      />
    </MySpaceSection>
  );
}

/**
 * Fixes the size and leaves the colour to the button. Standing outside the component, it keeps the
 * same identity between renders, so React doesn't mount the icon anew each time.
 */
const SmallMealPlanListIcon = ({ color }: { color: string }) => (
  <MealPlanListIcon size={NO_LIST_CONTENT_FOUND_ICON_SIZE} color={color} />
);
