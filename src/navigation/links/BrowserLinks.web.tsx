import { NavigationContainerRefContext, useLinkTo } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { getInitialURL, subscribe } from './incomingLinks';
import { getLinkPath } from './prefixes';

/**
 * In a browser the navigator follows the page's address and nothing else. This opens what it doesn't hear of: pressed
 * notifications, links that the app opens itself, and the one that waited for the user to sign in.
 */
export function BrowserLinks() {
  const navigation = useContext(NavigationContainerRefContext);
  const linkTo = useLinkTo();
  const latestLinkTo = useRef(linkTo);
  latestLinkTo.current = linkTo;

  useEffect(() => {
    function open(url: string) {
      try {
        latestLinkTo.current(`/${getLinkPath(url)}`);
      } catch {
        // A link that leads nowhere leaves the app where it is.
      }
    }

    async function openWaitingLink() {
      const url = await getInitialURL();
      // Another screen in front is the address's own, or a step that the user has to take first.
      if (url && navigation?.getRootState()?.routes.at(-1)?.name === 'BottomTabNavigator') open(url);
    }

    void openWaitingLink();
    return subscribe(open);
  }, [navigation]);

  return null;
}
