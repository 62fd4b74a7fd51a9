/*
 * Offers to share a recipe, with a link made from its id, name and social details.
 */
import { ShareButton } from '~/features/catalogue/presentation/ShareButton';
import { useShareLink } from '~/features/sharing/useShareLink';

type ShareRecipeButtonProps = {
  recipeId: string;
  recipeName: string;
  socialDescription?: string | null;
  socialImage?: string | null;
};

export function ShareRecipeButton(recipe: ShareRecipeButtonProps) {
  const { shareLink, isLoadingShortLink } = useShareLink('recipe', recipe);
  // Until the hook supplies `shareLink`, nothing is drawn in the button's place.
  return shareLink && <ShareButton onPress={shareLink} isLoadingShortLink={isLoadingShortLink} />;
}
