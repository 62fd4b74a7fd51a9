import { useEffect, useEffectEvent, useRef } from 'react';
import { useChange } from '~/core/client/useChange';
import { graphql } from '~/core/graphql';
import { identity } from '~/platform/identity';

export const INCREASE_VIEW_COUNT = graphql(`
  mutation increaseViewCount($videoId: String!) { increaseViewCount(videoId: $videoId) }
`);

/** Counts one view for a player, as soon as its video plays. Only those of signed-in users count. */
export function useViewCount({ id }: { id: string }, { isPlaying }: { isPlaying: boolean }) {
  const [increaseViewCount] = useChange(INCREASE_VIEW_COUNT, {
    context: { ignoreNetworkError: true, silentErrorHandling: true },
    update: cache =>
      cache.modify<{ viewCount: number | null }>({
        id: cache.identify({ __typename: 'Video', id }),
        fields: { viewCount: count => (typeof count === 'number' ? count + 1 : count) },
      }),
  });
  const countedId = useRef<string>(undefined);
  const count = useEffectEvent(() => {
    if (countedId.current === id || !identity.currentUser) return;
    countedId.current = id;
    void increaseViewCount({ videoId: id });
  });
  useEffect(() => {
    if (isPlaying) count();
  }, [isPlaying]);
}
