import { navigate, replace, reset, setTopLevelNavigator } from './navigate';

/** The navigator, for code outside any screen. Before there is one, every operation does nothing. */
export const NavigationService = { setTopLevelNavigator, navigate, reset, replace };
