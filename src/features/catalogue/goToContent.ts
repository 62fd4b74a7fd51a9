import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { CardContent } from './contentFacts';

type Destination = {
  content: CardContent;
  /** The category in which the content was found. */
  categoryId?: string;
  /** The tab that lists, files and articles belong to. The other kinds have their own. */
  pageContext: NavigationTabRef;
};

/** Opens the page of a content. */
export function goToContent({ content, categoryId, pageContext }: Destination) {
  const { program, recipeList, articleList, video, recipe, downloadableFileAsset, mealPlan } = content;
  const { Training, Nutrition } = NavigationTabRef;
  if (program) navigate('Program', { id: program.id, categoryId, pageContext: Training });
  else if (recipeList) navigate('RecipeList', { id: recipeList.id, categoryId });
  else if (articleList) navigate('ArticleList', { id: articleList.id, categoryId, pageContext });
  else if (video) navigate('Player', { contentId: content.id, categoryId, pageContext: Training });
  else if (recipe) navigate('Recipe', { id: recipe.id, categoryId, pageContext: Nutrition });
  else if (downloadableFileAsset) {
    navigate('DownloadableFileAsset', { id: downloadableFileAsset.id, categoryId, pageContext });
  } else if (mealPlan) navigate('MealPlan', { id: mealPlan.id, categoryId, pageContext: Nutrition });
}
