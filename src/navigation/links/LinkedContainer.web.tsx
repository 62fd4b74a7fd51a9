import {
  type InitialState,
  NavigationContainer,
  NavigationContainerRefContext,
  useLinkTo,
} from '@react-navigation/native';
import { type ComponentProps, useContext, useEffect, useEffectEvent, useState } from 'react';
import type { RootStackParams } from '../routes';
import { answerBackButton } from './answerBackButton';
import type { createLinkingConfig } from './createLinkingConfig';
import { getInitialURL } from './incomingLinks';
import { getLinkPath } from './prefixes';

type LinkingConfig = ReturnType<typeof createLinkingConfig>;

type Props = Omit<ComponentProps<typeof NavigationContainer<RootStackParams>>, 'linking'> & { linking: LinkingConfig };

/**
 * The container as phones have it. The toolkit's own for browsers makes an entry of the history of every screen, which
 * knows nothing of dialogs and outlives a logout.
 */
export function LinkedContainer({ linking, initialState, fallback, children, ...props }: Props) {
  const [start, setStart] = useState<{ linkedState?: InitialState }>();

  const readInitialLink = useEffectEvent(async () => {
    const url = await getInitialURL();
    const path = url && getLinkPath(url);
    setStart({ linkedState: path ? linking.getStateFromPath(path, linking.config) : undefined });
  });
  useEffect(() => void readInitialLink(), []);

  if (!start) return fallback;
  return (
    <NavigationContainer
      {...props}
      linking={{ ...linking, enabled: false }}
      initialState={initialState ?? start.linkedState}
    >
      {children}
      <Browser linking={linking} />
    </NavigationContainer>
  );
}

/** Opens links and goes back as a phone does, and shows in the address where the user is. */
function Browser({ linking }: { linking: LinkingConfig }) {
  const navigation = useContext(NavigationContainerRefContext);
  const linkTo = useLinkTo();

  const open = useEffectEvent((url: string) => {
    try {
      linkTo(`/${getLinkPath(url)}`);
    } catch {
      // A link that leads nowhere leaves the app where it is.
    }
  });
  const showAddress = useEffectEvent(() => {
    const state = navigation?.getRootState();
    if (state) window.history.replaceState(window.history.state, '', linking.getPathFromState(state, linking.config));
  });

  useEffect(() => linking.subscribe(url => open(url)), [linking]);
  useEffect(() => navigation?.addListener('ready', () => showAddress()), [navigation]);
  useEffect(() => navigation?.addListener('state', () => showAddress()), [navigation]);
  useEffect(
    () =>
      answerBackButton(() => {
        if (!navigation?.canGoBack()) return false;
        navigation.goBack();
        return true;
      }),
    [navigation],
  );
  return null;
}
