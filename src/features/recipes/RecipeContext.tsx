/*
 * Shares one servings count among the components of an open recipe. The provider settles the
 * default, lets `useServingsSetting` hold the count and its limits, and passes both down;
 * `useRecipeContext` reads them. The hook's reset is kept out of the shared value.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { useServingsSetting } from './useServingsSetting';

/** For how many an open recipe is cooked. */
type RecipeContextValue = Omit<ReturnType<typeof useServingsSetting>, 'resetServingsNumber'> & {
  /** At least 1, so that quantities can be scaled against it. */
  defaultServings: number;
};

/**
 * Used when no provider is above: 1 serving out of 1 leaves quantities unscaled, and the handlers
 * do nothing.
 */
const outside: RecipeContextValue = {
  servingsNumber: 1,
  defaultServings: 1,
  onIncrease: () => {},
  onDecrease: () => {},
  isIncreaseButtonEnabled: true,
  isDecreaseButtonEnabled: true,
};

const RecipeContext = createContext(outside);

type RecipeContextProviderProps = {
  recipe: { defaultServings: number };
  /** The recipe's own when left out. */
  initialServings?: number;
  children: ReactNode;
};

export function RecipeContextProvider({ recipe, initialServings, children }: RecipeContextProviderProps) {
  // `||` turns 0 into 1 as well, which `??` would not.
  const defaultServings = recipe.defaultServings || 1;
  const { servingsNumber, onIncrease, onDecrease, isIncreaseButtonEnabled, isDecreaseButtonEnabled } =
    useServingsSetting(defaultServings, initialServings);
  // Keeps the same object until a field changes, so that a render of the provider alone does not
  // re-render every reader.
  const value = useMemo(
    () => ({
      servingsNumber,
      defaultServings,
      onIncrease,
      onDecrease,
      isIncreaseButtonEnabled,
      isDecreaseButtonEnabled,
    }),
    [servingsNumber, defaultServings, onIncrease, onDecrease, isIncreaseButtonEnabled, isDecreaseButtonEnabled],
  );
  return <RecipeContext.Provider value={value}>{children}</RecipeContext.Provider>;
}

export const useRecipeContext = () => useContext(RecipeContext);
