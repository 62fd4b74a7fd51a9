import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { Page } from '~/core/schemaEnums';
import { Category } from '~/features/catalogue/home/Category';
import { HomePage } from '~/features/catalogue/home/HomePage';
import { useAppPageCategories } from '~/features/catalogue/useAppPageCategories';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';

export function TrainingPage() {
  const { background, text } = useTheme().colors;
  const categories = useAppPageCategories(Page.Training);
  const { pageCategories } = categories;
  useLogVisit({ logVisit: analytics.logTrainingVisit, logLeave: analytics.logTrainingLeave });
  return (
    <HomePage
      pageContext={NavigationTabRef.Training}
      backgroundColor={background.training}
      labelColor={text.overTraining}
      pinnedCategory={categories.pinnedCategory}
      isLoading={!pageCategories && categories.areCategoriesLoading}
      // What was seen before is there without a connection, too.
      hasError={!pageCategories && categories.errorCategories !== undefined}
      refetch={categories.refetchCategories}
    >
      {pageCategories?.map(category => (
        <Category key={category.id} category={category} pageContext={NavigationTabRef.Training} />
      ))}
    </HomePage>
  );
}
