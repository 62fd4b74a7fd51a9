import { useCallback } from 'react';
import { Loading } from '~/app/atoms/Loading/Loading';
import type { ScreenProps } from '../routes';
import { AuthenticatedSwitch } from './AuthenticatedSwitch';
import type { InitialRoute } from './InitialRoute';

/** Makes way for the signed-in user's first screen. A step of the onboarding that is over leads back here. */
export function AuthenticatedSwitchPage({ navigation }: ScreenProps<'AuthenticatedSwitch'>) {
  const open = useCallback((route: InitialRoute) => navigation.reset({ index: 0, routes: [route] }), [navigation]);

  return (
    <>
      <AuthenticatedSwitch onRoute={open} />
      <Loading />
    </>
  );
}
