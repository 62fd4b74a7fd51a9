/*
 * Shows the meals of one day as a list, with the recipes of each meal as cards. The header carries
 * the title and a button to mark the day, and the footer repeats that button and adds sharing.
 * Both buttons get the same day, plan and `isLastDay`, so they act on the same thing. The day's
 * title is made once and used for the header as well as for the shared link.
 */
import { useLingui } from '@lingui/react';
import { Text } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { PageList } from '~/app/atoms/PageList/PageList';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import type { Meal } from '~/features/mealPlans/dayDocuments';
import { DoneMealPlanDayButton } from '~/features/mealPlans/enrollment/DoneMealPlanDayButton';
import type { MealPlanDay } from '~/features/mealPlans/useMealPlanDay';
import { RecipeCard } from '~/features/recipes/RecipeCard';
import { useShareLink } from '~/features/sharing/useShareLink';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';

type MealPlanDayContentProps = { mealPlanDay: MealPlanDay; dayNumberLabel?: string; isLastDay: boolean };

/** The meals of a day. It can be marked as done above them and below. */
export function MealPlanDayContent({ mealPlanDay, dayNumberLabel, isLastDay }: MealPlanDayContentProps) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  // The number comes from the caller and isn't part of the day itself, so it may be missing. The
  // label "7" gives "Day 7"; without one the title is just "Day".
  const dayTitle = dayNumberLabel ? i18n._('Day {dayNumberLabel}', { dayNumberLabel }) : i18n._('Day');
  const { meals, mealPlan } = mealPlanDay;
  // Without meals the list shows the message in place of them and no footer, so an unpublished day
  // can't be shared or marked from below. The header stays, with its title and its button.
  return (
    <PageList
      data={meals}
      keyExtractor={({ id }) => id}
      renderItem={renderMealItem}
      initialNumToRender={3}
      ItemSeparatorComponent={MealSpacer}
      contentContainerStyle={{ padding: margins.x4, paddingTop: margins.x6 }}
      ListHeaderComponent={
        <Header>
          <DoneMealPlanDayButton
            mode="icon-button"
            mealPlan={mealPlan}
            mealPlanDay={mealPlanDay}
            isLastDay={isLastDay}
          />
          <DayTitle accessibilityRole="header">{dayTitle}</DayTitle>
        </Header>
      }
      ListEmptyComponent={<AppText>{i18n._('The meal plan will be published soon.')}</AppText>}
      ListFooterComponent={
        meals.length > 0 ? <Footer mealPlanDay={mealPlanDay} dayTitle={dayTitle} isLastDay={isLastDay} /> : null
      }
    />
  );
}

/**
 * Defined outside the component to remain the same component type between renders. Written inline,
 * it would be a new type each time, and React would mount the separators again.
 */
const MealSpacer = () => <Spacer verticalUnit={8} />;

/**
 * Needs nothing from the component's scope, so one function serves all renders of the list.
 */
const renderMealItem = ({ item }: { item: Meal }) => <MealItem meal={item} />;

function MealItem({ meal: { title, tips, mealRecipes } }: { meal: Meal }) {
  const { i18n } = useLingui();
  // The `!!` matters: an empty text would otherwise be the value of the expression, and React
  // Native doesn't accept bare text inside a View. The label and the tips are nested in one
  // AppText, so that they flow as one paragraph. A recipe's `content` of null becomes undefined
  // for the card's optional property.
  return (
    <MealBlock>
      <MealTitle accessibilityRole="header">{title.localized}</MealTitle>
      {!!tips?.localized && (
        <TipsBox>
          <AppText>
            <TipsLabel>{i18n._('Tips:')}</TipsLabel>
            <Text>{` ${tips.localized}`}</Text>
          </AppText>
        </TipsBox>
      )}
      {mealRecipes.map(({ recipe }) => (
        <RecipeCard
          key={recipe.id}
          recipe={recipe}
          content={recipe.content ?? undefined}
          pageContext={NavigationTabRef.Nutrition}
        />
      ))}
    </MealBlock>
  );
}

function Footer({
  mealPlanDay,
  dayTitle,
  isLastDay,
}: Omit<MealPlanDayContentProps, 'dayNumberLabel'> & { dayTitle: string }) {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  const { id, mealPlan } = mealPlanDay;
  // The link names the day by its displayed title, so it reads "Day 2" or plain "Day", just as the
  // header does.
  const { shareLink, isLoadingShortLink } = useShareLink('mealPlanDay', {
    mealPlanDayId: id,
    mealPlanId: mealPlan.id,
    mealPlanName: mealPlan.title.localized,
    mealPlanDayName: dayTitle,
  });
  // The link to share appears once `shareLink` exists. The button to mark the day doesn't depend
  // on it.
  return (
    <FooterBlock>
      <DoneMealPlanDayButton mode="text-button" mealPlan={mealPlan} mealPlanDay={mealPlanDay} isLastDay={isLastDay} />
      {shareLink && (
        <AppLinkTouchable
          text={i18n._('Share the day')}
          color={overPage}
          loading={isLoadingShortLink}
          onPress={() => void shareLink()}
        />
      )}
    </FooterBlock>
  );
}

const Header = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  margin-bottom: ${({ theme }) => theme.margins.x6}px;
`;

const DayTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
  flex: 1;
`;

const MealBlock = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const MealTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
`;

const TipsBox = styled.View`
  padding: ${({ theme }) => theme.margins.x4}px;
  border: 1.5px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const TipsLabel = styled(AppText)`
  ${({ theme }) => theme.fonts.title_S.css}
`;

/**
 * The list's separators stand between meals and not before the footer, so the footer brings its
 * own distance.
 */
const FooterBlock = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
  margin-top: ${({ theme }) => theme.margins.x8}px;
`;
