import { AuthenticatedSwitch } from './AuthenticatedSwitch';
import type { InitialRoute } from './InitialRoute';
import { UnauthenticatedSwitch } from './UnauthenticatedSwitch';

type Props = {
  /** Null while it isn't known. */
  isAuthenticated: boolean | null;
  onInitialRoute: (route: InitialRoute) => void;
};

/** Chooses the first screen while there is no navigator yet. Draws nothing. */
export function InitialRouteSwitch({ isAuthenticated, onInitialRoute }: Props) {
  if (isAuthenticated === null) return null;
  return isAuthenticated ? (
    <AuthenticatedSwitch onRoute={onInitialRoute} />
  ) : (
    <UnauthenticatedSwitch onRoute={onInitialRoute} />
  );
}
