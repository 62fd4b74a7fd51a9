/*
 * Draws a meal plan as a big card in a carousel and opens its page when pressed. The facts about
 * the plan are read through the shared content functions, and the footer's buttons come from the
 * component that program cards are also named for.
 */
import type { SharedValue } from 'react-native-reanimated';
import { DisplayedContentType } from '~/core/schemaEnums';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { getContentThumbnailInfo } from '../cardFacts';
import { ThumbnailInfoCard } from '../cards/ThumbnailInfoCard';
import { getContentThumbnailUrl, getMealPlanInformation } from '../contentFacts';
import type { AppContent } from '../documents';
import { AnimatedCard, useCarouselAnimation } from './AnimatedCard';
import { BottomButtonsCarouselProgramCard } from './BottomButtonsCarouselProgramCard';
import { THUMBNAIL_ASPECT_RATIO } from './carouselCards';

type CarouselMealPlanCardProps = {
  index: number;
  content: AppContent;
  categoryId: string;
  /**
   * The carousel's scroll position, read inside the animated style so that the card can scale
   * without a new render. On tablets that style is empty.
   */
  scrollX: SharedValue<number>;
};

export function CarouselMealPlanCard({ index, content, categoryId, scrollX }: CarouselMealPlanCardProps) {
  const animatedStyle = useCarouselAnimation(index, scrollX);
  // The content may wrap any kind, so mealPlan can be null. The card is still drawn then, without
  // a name.
  const { mealPlan, promotionalLabel, publicationDate } = content;

  function open() {
    // Without a meal plan there is no id to open, so the press does nothing.
    if (!mealPlan) return;
    // Calls navigate directly instead of goToContent, which has no way to pass an analyticsOrigin.
    // The tab is Nutrition in both.
    navigate('MealPlan', {
      pageContext: NavigationTabRef.Nutrition,
      id: mealPlan.id,
      categoryId,
      analyticsOrigin: 'nutrition-pinned-category',
    });
  }

  return (
    <AnimatedCard style={animatedStyle}>
      <ThumbnailInfoCard
        imageUrl={getContentThumbnailUrl(content, { shouldGetListUrl: false })}
        thumbnailInfo={getContentThumbnailInfo('mealPlan', undefined, getMealPlanInformation(content))}
        name={mealPlan?.title.localized}
        hasIntegratedText={mealPlan?.mainImage.hasIntegratedText}
        aspectRatio={THUMBNAIL_ASPECT_RATIO}
        thumbnailSize="BIG"
        centerFrontContent
        cardSize="normal"
        promotionalLabel={promotionalLabel}
        publicationDate={publicationDate}
        contentType={DisplayedContentType.MealPlan}
        renderFooter={BottomButtonsCarouselProgramCard}
        onPress={open}
      />
    </AnimatedCard>
  );
}
