import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { type ReactNode, useState } from 'react';
import { PortalProvider } from 'react-native-teleport';
import { Provider } from 'react-redux';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { AnimatedHeaderProvider } from '~/app/atoms/PageWithHeader/AnimatedHeaderProvider';
import { EnvironmentContextProvider } from '~/core/EnvironmentContext';
import { BannerIllustration } from '~/features/video/BannerIllustration/BannerIllustration';
import { Player } from '~/features/video/Player/Player';
import type { PlayerProps } from '~/features/video/Player/PlayerProps';
import { useBaseVideo } from '~/features/video/useBaseVideo';
import { env } from '~/platform/env';
import { createStore } from '~/store';

/** The players show videos of the local back end: `npm start` has to run. */
const client = new ApolloClient({
  cache: new InMemoryCache(),
  link: new HttpLink({ uri: `${env.API_BASE_URL}/graphql` }),
});

/** What players read of the app. */
function PlayerKit({ children }: { children: ReactNode }) {
  const [store] = useState(createStore);
  return (
    <Provider store={store}>
      <ApolloProvider client={client}>
        <EnvironmentContextProvider env={env}>
          <PortalProvider>{children}</PortalProvider>
        </EnvironmentContextProvider>
      </ApolloProvider>
    </Provider>
  );
}

type KitPlayerProps = Omit<PlayerProps, 'video'> & { id: string; liveStartDate?: string };

/** A player, and under it what its owner hears. */
function KitPlayer({ id, liveStartDate, ...props }: KitPlayerProps) {
  const { video, error } = useBaseVideo(id, true);
  const [told, setTold] = useState<string[]>([]);
  const tell = (event: string) => (detail?: unknown) =>
    setTold(earlier => [...earlier.slice(-4), detail === undefined ? event : `${event}: ${detail}`]);
  if (!video) return <AppText>{error ? 'The local back end doesn’t answer: npm start' : ''}</AppText>;
  return (
    <>
      <Player
        video={liveStartDate ? { ...video, liveStartDate } : video}
        onVideoPlay={tell('play')}
        onVideoPause={tell('pause')}
        onVideoSeeked={tell('seeked')}
        onVideoEnded={tell('ended')}
        onVideoStop={tell('stop')}
        onVideoSeen={tell('seen')}
        onVideoError={tell('error')}
        {...props}
      />
      <AppText>{told.join(', ')}</AppText>
    </>
  );
}

function Players() {
  const [isOpen, setIsOpen] = useState(true);
  const [liveStartDate] = useState(() => new Date(Date.now() - 4000).toISOString());
  return (
    <PlayerKit>
      <AppButton buttonSize="SMALL" title={isOpen ? 'Close all' : 'Open all'} onPress={() => setIsOpen(!isOpen)} />
      {isOpen && (
        <>
          <KitPlayer id="landing" />
          <KitPlayer
            id="presentation-training"
            controls="qrn"
            roundControls={{ controls: ['play-pause', 'sound', 'backward', 'fullscreen'] }}
          />
          <KitPlayer id="presentation-nutrition" liveStartDate={liveStartDate} aloneOnThisScreen />
          <KitPlayer id="presentation-planner" controls="none" loop muted aspectRatio={1} />
        </>
      )}
    </PlayerKit>
  );
}

function Teaser() {
  const { video } = useBaseVideo('landing', true);
  if (!video) return null;
  return (
    <AnimatedHeaderProvider>
      <BannerIllustration
        video={video}
        thumbnailUrl={video.thumbnailImage?.url ?? ''}
        videoTypeAnalytics="teaser"
        videoAspectRatio="FOUR_BY_FIVE"
      />
    </AnimatedHeaderProvider>
  );
}

export const pieces: { title: string; render: () => ReactNode }[] = [
  { title: 'Players', render: Players },
  {
    title: 'A page’s teaser',
    render: () => (
      <PlayerKit>
        <Teaser />
      </PlayerKit>
    ),
  },
];
