import { useState } from 'react';
import { analytics } from '~/analytics/analytics';

type Options = { videoId: string; video?: { title: string }; connect: () => Promise<void> };

/** Whoever has invited somebody waits for them in the room. */
export function useInvitePeer({ videoId, video, connect }: Options) {
  const [isInviteSent, setIsInviteSent] = useState(false);

  function onInviteSent() {
    setIsInviteSent(true);
    void analytics.logInviteToRoom({ videoId, videoTitle: video?.title });
    return connect();
  }

  return { isInviteSent, setIsInviteSent, onInviteSent };
}
