import { useCallback } from 'react';
import { Loading } from '~/app/atoms/Loading/Loading';
import type { ScreenProps } from '../routes';
import type { InitialRoute } from './InitialRoute';
import { UnauthenticatedSwitch } from './UnauthenticatedSwitch';

/** What the stack falls back to when a logout takes its screens away: it makes way for the first one without a user. */
export function UnauthenticatedSwitchPage({ navigation }: ScreenProps<'UnauthenticatedSwitch'>) {
  const open = useCallback((route: InitialRoute) => navigation.reset({ index: 0, routes: [route] }), [navigation]);

  return (
    <>
      <UnauthenticatedSwitch onRoute={open} />
      <Loading />
    </>
  );
}
