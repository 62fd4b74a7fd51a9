/*
 * Keeps track of the platform's shared session and gives it to the components below the provider.
 * While SharePlay is available, a new or already waiting session is joined if its info can be
 * read. Only the platform's answer that it has been joined stores the info and opens the player,
 * and its invalidation clears the info again. isInSession is derived from that info, so the two
 * can't disagree.
 */
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { NavigationService } from '~/navigation/NavigationService';
import { sharePlay } from '~/platform/sharePlay';
import type { SharedSession } from '~/platform/sharePlay/types';
import { readSessionInfo, type SharedSessionInfo } from './sessionInfo';

type SharePlayState = {
  isSharePlayAvailable: boolean;
  /** What the user watches together with the people of a call. */
  currentSessionInfo?: SharedSessionInfo;
  isInSession: boolean;
};

/**
 * Null marks a missing provider, which useSharePlay turns into an error.
 */
const SharePlayContext = createContext<SharePlayState | null>(null);

/** Joins the sessions that are offered on this phone, and opens their video. */
export function SharePlayProvider({ children }: { children: ReactNode }) {
  const isSharePlayAvailable = useIsSharePlayAvailable();
  const [currentSessionInfo, setCurrentSessionInfo] = useState<SharedSessionInfo>();

  useEffect(() => {
    if (!isSharePlayAvailable) return;
    const join = (session: SharedSession | null) => {
      if (session && readSessionInfo(session)) void sharePlay.joinSession();
    };
    // The listeners must be there before joinSession is called, or its sessionJoined could go
    // unheard and no player would open.
    const listeners = [
      sharePlay.addListener('newSession', join),
      sharePlay.addListener('sessionJoined', session => {
        const info = readSessionInfo(session);
        if (!info) return;
        setCurrentSessionInfo(info);
        const { contentId, categoryId, pageContext } = info;
        NavigationService.navigate('Player', { contentId, categoryId, pageContext });
      }),
      sharePlay.addListener('sessionInvalidated', () => setCurrentSessionInfo(undefined)),
    ];
    void sharePlay.getInitialSession().then(join);
    return () => {
      for (const listener of listeners) listener.remove();
      // Its end would not be heard.
      setCurrentSessionInfo(undefined);
    };
  }, [isSharePlayAvailable]);

  // The same object is kept until one of the two values changes, so a mere render of the provider
  // doesn't render its consumers again.
  const state = useMemo(
    () => ({ isSharePlayAvailable, currentSessionInfo, isInSession: !!currentSessionInfo }),
    [isSharePlayAvailable, currentSessionInfo],
  );
  return <SharePlayContext.Provider value={state}>{children}</SharePlayContext.Provider>;
}

export function useSharePlay() {
  const state = useContext(SharePlayContext);
  if (!state) throw new Error('SharePlayContext not provided');
  return state;
}

/** The session in which the user watches this very video. */
export function useSharedSession(videoId: string | undefined) {
  // Without a session, an undefined videoId equals the missing one, and the result is still
  // undefined.
  const { currentSessionInfo } = useSharePlay();
  return currentSessionInfo?.videoId === videoId ? currentSessionInfo : undefined;
}

/** Changes when a call begins or ends. */
function useIsSharePlayAvailable() {
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => {
    // An event is newer than the answer to the question asked below. If it says false and the
    // answer true arrives afterwards, false stays. Unmounting drops a late answer in the same way.
    let isLatest = true;
    const listener = sharePlay.addListener('available', event => {
      isLatest = false;
      setIsAvailable(event.isAvailable);
    });
    void sharePlay.isSharePlayAvailable().then(answer => isLatest && setIsAvailable(answer));
    return () => {
      isLatest = false;
      listener.remove();
    };
  }, []);
  return isAvailable;
}
