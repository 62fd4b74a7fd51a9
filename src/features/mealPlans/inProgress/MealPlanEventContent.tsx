/*
 * Shows a followed meal plan as a card whose title and thumbnail both open its next day. That day
 * is asked for on the press, with a loader in the card meanwhile. Without an answer or a next day,
 * the press leads to the page of the meal plan.
 */
import { useApolloClient } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { CardContentWithSmallThumbnail } from '~/app/atoms/CardContentWithSmallThumbnail/CardContentWithSmallThumbnail';
import { Loader } from '~/app/atoms/Loader/Loader';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { openMealPlanDay } from '../openMealPlanDay';
import { type EnrolledMealPlan, MEAL_PLAN_NEXT_DAY } from './documents';

/** A meal plan that the user follows, among today's events. It leads to its next day. */
export function MealPlanEventContent({ mealPlan }: { mealPlan: EnrolledMealPlan }) {
  const client = useApolloClient();
  const navigation = useNavigation();
  const { id, title, mainImage } = mealPlan;

  /** To the meal plan itself when the next day isn't known. */
  const [openNextDay, isOpening] = useLoadingCallback(async () => {
    const answer = await client
      .query({
        query: MEAL_PLAN_NEXT_DAY,
        variables: { mealPlanId: id },
        context: { ignoreNetworkError: true, silentErrorHandling: true },
      })
      .catch(() => undefined);
    // The user may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;
    // The empty object stands in for a failed query or missing progress, and leaves all three
    // values undefined.
    const { nextDay, nextDayIndex, remainingDaysCount } = answer?.data?.mealPlan?.myProgress ?? {};
    // The index is compared with null because 0 is valid: it is the first day.
    if (nextDay && nextDayIndex != null) {
      // A next day exists only while the last day is undone, as countCachedMealPlanProgress
      // counts. So if one day remains, it is the last: with 6 of 7 days done, the next day has
      // index 6.
      openMealPlanDay({ id: nextDay.id, index: nextDayIndex, isLastDay: remainingDaysCount === 1, mealPlan });
    } else {
      navigate('MealPlan', { id, pageContext: NavigationTabRef.Nutrition, analyticsOrigin: 'my-space' });
    }
  });
  const open = () => void openNextDay();

  return (
    <CardContentWithSmallThumbnail
      title={title.localized}
      thumbnail={mainImage.appDetailUrl || mainImage.url}
      onThumbnailPress={open}
      onTitlePress={open}
    >
      {isOpening && <Loader style={{ flex: 1 }} />}
    </CardContentWithSmallThumbnail>
  );
}
