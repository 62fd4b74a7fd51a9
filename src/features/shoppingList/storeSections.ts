import { useQuery } from '@apollo/client/react';
import { BasketIcon, BottleIcon, FruitIcon, InfiniteIcon, SnowIcon } from '~/app/atoms/icons/kitchenIcons';
import { BaseTranslationFragment } from '~/core/fragments';
import { graphql, type ResultOf } from '~/core/graphql';

export const INGREDIENT_STORE_SECTIONS_QUERY = graphql(
  `query ingredientStoreSections {
    ingredientStoreSections { id ref displayName { id ...BaseTranslation } }
  }`,
  [BaseTranslationFragment],
);

/** Ingredients name it by its `ref`. */
export type StoreSection = ResultOf<typeof INGREDIENT_STORE_SECTIONS_QUERY>['ingredientStoreSections'][number];

/** No section of a shop: all of them together. */
export const ALL_INGREDIENTS_SECTION_REF = 'TOUT_VOIR';

/** In the server's order. Those that the phone knows stay when the server can't be reached, which is usual in a shop. */
export function useStoreSections({ skip = false, fetchPolicy }: Pick<useQuery.Options, 'skip' | 'fetchPolicy'> = {}) {
  const { data, loading, error, refetch } = useQuery(INGREDIENT_STORE_SECTIONS_QUERY, {
    skip,
    fetchPolicy,
    nextFetchPolicy: 'cache-first',
    context: { ignoreNetworkError: true, silentErrorHandling: true },
  });
  return { storeSections: data?.ingredientStoreSections, loading, error, refetch };
}

const icons: Record<string, typeof BasketIcon> = {
  [ALL_INGREDIENTS_SECTION_REF]: InfiniteIcon,
  FRUITS_ET_LEGUMES: FruitIcon,
  RAYON_FRAIS: SnowIcon,
  EPICERIE: BasketIcon,
  LIQUIDES: BottleIcon,
};

export const getStoreSectionIconFromRef = (ref: string) => icons[ref] ?? BasketIcon;
