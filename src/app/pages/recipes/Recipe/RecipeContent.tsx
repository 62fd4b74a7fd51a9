import { useLingui } from '@lingui/react';
import { type ComponentProps, useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { adaptLabelForAnalytics } from '~/analytics/labels';
import { StickyHolder } from '~/app/atoms/PageScrollView/StickyHolder';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { TabBar } from '~/app/atoms/TabBar/TabBar';
import { TabBarContent } from '~/app/atoms/TabBar/TabBarContent';
import { TabBarProvider } from '~/app/atoms/TabBar/TabBarProvider';
import type { AppRecipe } from '~/features/recipes/documents';
import { RecipeContextProvider } from '~/features/recipes/RecipeContext';
import { useShotRef } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { DescriptionTab } from './DescriptionTab';
import { IngredientsTab } from './IngredientsTab';
import { InstructionTab } from './InstructionTab';
import { RecipeActions } from './RecipeActions';
import { RecipeBanner } from './RecipeBanner';

const scenes = { description: DescriptionTab, ingredients: IngredientsTab, instructions: InstructionTab };

type RecipeContentProps = {
  recipe: AppRecipe;
  refetch: () => Promise<unknown>;
  onScroll: ComponentProps<typeof RefreshView>['onScroll'];
};

export function RecipeContent({ recipe, refetch, onScroll }: RecipeContentProps) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  const shotRef = useShotRef();
  const [tabIndex, setTabIndex] = useState(0);
  const [tabBarHeight, setTabBarHeight] = useState(0);
  const horizontalScrolling = useSharedValue(0);

  const tabs = useMemo(
    () =>
      [
        { key: 'description', title: i18n._('About') },
        { key: 'ingredients', title: i18n._('Ingredients') },
        { key: 'instructions', title: i18n._('Preparation') },
      ] as const,
    [i18n],
  );
  const renderScene = useCallback(
    ({ route }: { route: (typeof tabs)[number] }) => {
      const Scene = scenes[route.key];
      return <Scene recipe={recipe} />;
    },
    [recipe],
  );

  const lastLoggedKey = useRef<string>(undefined);
  function openTab(index: number) {
    const { key } = tabs[index];
    if (key !== lastLoggedKey.current) {
      lastLoggedKey.current = key;
      const recipeName = adaptLabelForAnalytics(recipe.displayName.localized, 30);
      void analytics.logVisitRecipeTab(key, { recipeId: recipe.id, recipeName });
    }
    setTabIndex(index);
  }

  return (
    <RecipeContextProvider recipe={recipe}>
      <TabBarProvider>
        <RefreshView refetch={refetch} hasError={false} onScroll={onScroll}>
          <View ref={shotRef} collapsable={false}>
            <RecipeBanner recipe={recipe} />
          </View>
          <RecipeActions recipe={recipe} />
          <StickyHolder>
            <TabBar
              tabs={tabs}
              setRouteKeyIndex={openTab}
              horizontalScrolling={horizontalScrolling}
              onLayout={({ nativeEvent }) => setTabBarHeight(nativeEvent.layout.height)}
              marginHorizontal={margins.x4}
            />
          </StickyHolder>
          <TabBarContent
            renderScene={renderScene}
            tabs={tabs}
            currentRouteIndex={tabIndex}
            setRouteKeyIndex={openTab}
            horizontalScrolling={horizontalScrolling}
            tabBarHeight={tabBarHeight}
          />
        </RefreshView>
      </TabBarProvider>
    </RecipeContextProvider>
  );
}
