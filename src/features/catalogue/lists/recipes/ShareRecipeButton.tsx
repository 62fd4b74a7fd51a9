/*
 * Offers a share button for a recipe once the sharing hook returns a `shareLink`; until then
 * nothing is drawn.
 */
import { useShareLink } from '~/features/sharing/useShareLink';
import { ShareButton } from '../../presentation/ShareButton';

type ShareRecipeButtonProps = {
  recipeId: string;
  recipeName: string;
  socialDescription?: string | null;
  socialImage?: string | null;
};

export function ShareRecipeButton(recipe: ShareRecipeButtonProps) {
  const { shareLink, isLoadingShortLink } = useShareLink('recipe', recipe);
  return shareLink && <ShareButton onPress={shareLink} isLoadingShortLink={isLoadingShortLink} />;
}
