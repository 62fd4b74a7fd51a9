/*
 * Builds sample screens of the video features and exports them as titled entries, each with a
 * function that renders it. Every entry wraps its content in the same stack of providers, fed by
 * one Apollo client and one Redux store created when the module loads, so state in them outlives a
 * single entry. Inside it, components turn a fixed id into a video through a hook and hand the
 * result to a player, a placeholder or a banner. The players' callbacks flow back into a short log
 * printed beneath each one.
 */
import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { PortalProvider } from 'react-native-teleport';
import { Provider } from 'react-redux';
import { DidomiConsentsProvider } from '~/analytics/consent/DidomiConsentsProvider';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { AnimatedHeaderProvider } from '~/app/atoms/PageWithHeader/AnimatedHeaderProvider';
import { EnvironmentContextProvider } from '~/core/EnvironmentContext';
import { toggleUseCustomHLS } from '~/core/localSettings/localSettingsSlice';
import { SharePlayProvider } from '~/features/rooms/sharedViewing/SharePlayContext';
import { BannerIllustration } from '~/features/video/BannerIllustration/BannerIllustration';
import { Player } from '~/features/video/Player/Player';
import type { PlayerProps } from '~/features/video/Player/PlayerProps';
import { DownloadingVideoPlaceholder } from '~/features/video/Player/placeholders/DownloadingVideoPlaceholder';
import { RNVideo } from '~/features/video/Player/renderers/RNVideo';
import { useBaseVideo } from '~/features/video/useBaseVideo';
import { useMarkInitialFocusDone } from '~/navigation/firstScreen/initialFocus';
import { env } from '~/platform/env';
import { os } from '~/platform/os';
import { createStore } from '~/store';

/** The players show videos of the local back end: `npm start` has to run. */
const client = new ApolloClient({
  cache: new InMemoryCache(),
  link: new HttpLink({ uri: `${env.API_BASE_URL}/graphql` }),
});

/** All players share it, so that one plays at a time. */
const store = createStore();
// This flips the setting instead of setting it, so it relies on the store being new and on running
// once, at module load. A second dispatch would undo the first.
if (os === 'android') store.dispatch(toggleUseCustomHLS());

/** What players read of the app. */
function PlayerKit({ children }: { children: ReactNode }) {
  const markInitialFocusDone = useMarkInitialFocusDone();
  // Runs after the first render, and again only if the hook hands out a different function.
  useEffect(markInitialFocusDone, [markInitialFocusDone]);
  return (
    <Provider store={store}>
      <ApolloProvider client={client}>
        <EnvironmentContextProvider env={env}>
          <DidomiConsentsProvider>
            <SharePlayProvider>
              <PortalProvider>{children}</PortalProvider>
            </SharePlayProvider>
          </DidomiConsentsProvider>
        </EnvironmentContextProvider>
      </ApolloProvider>
    </Provider>
  );
}

/**
 * The id takes the place of the video, which is looked up from it. Activity tracking can't be set
 * from outside because the kit's player always switches it on to be skipped.
 */
type KitPlayerProps = Omit<PlayerProps, 'video' | 'skipActivityTracking'> & { id: string };

/** A player, and under it what its owner hears. */
function KitPlayer({ id, ...props }: KitPlayerProps) {
  const { video, error } = useBaseVideo(id, true);
  const [told, setTold] = useState<string[]>([]);
  // Takes an event's name and gives the handler for it. The log keeps the last four entries plus
  // the new one, so a sixth event pushes out the first. A handler called with 12 under the name
  // "seeked" adds "seeked: 12", one called without a detail adds the bare name. The updater form
  // keeps events that arrive before the next render.
  const tell = (event: string) => (detail?: unknown) =>
    setTold(earlier => [...earlier.slice(-4), detail === undefined ? event : `${event}: ${detail}`]);
  // Without a video there are two cases: an error shows the hint, and a lookup still under way
  // shows an empty text.
  if (!video) return <AppText>{error ? 'The local back end doesn’t answer: npm start' : ''}</AppText>;
  // The props are spread last, so a handler passed in by the caller replaces the logging one of
  // the same name.
  return (
    <>
      <Player
        video={video}
        skipActivityTracking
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

/**
 * Closing unmounts the players but leaves the providers mounted. Opening again therefore starts
 * each player with an empty log, while the store and the client's cache stay as they were.
 */
function Players() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <PlayerKit>
      <AppButton buttonSize="SMALL" title={isOpen ? 'Close all' : 'Open all'} onPress={() => setIsOpen(!isOpen)} />
      {isOpen && (
        <>
          <KitPlayer id="landing" />
          <KitPlayer id="landing" controls="qrn" />
          <KitPlayer
            id="presentation-training"
            controls="qrn"
            roundControls={{ controls: ['play-pause', 'sound', 'backward', 'fullscreen'] }}
          />
          <KitPlayer id="presentation-nutrition" controls="qrn" />
          <KitPlayer id="presentation-planner" controls="none" loop muted aspectRatio={1} />
        </>
      )}
    </PlayerKit>
  );
}

const NativeVideo = () => {
  const { video } = useBaseVideo('landing', true);
  // Covers both a video that hasn't arrived and one without a file, since the renderer is given
  // the file's address directly.
  if (!video?.fileUrl) return null;
  return (
    <Frame>
      <RNVideo
        ref={null}
        file={video.fileUrl}
        startAt={0}
        shouldAutomaticallyPlay={false}
        controls="default"
        muted={false}
        isLive={false}
        onMessage={() => {}}
      />
    </Frame>
  );
};

function DownloadingVideo() {
  const { video } = useBaseVideo('landing', true);
  // Nothing sets this back, so after one press the placeholder stays in its cancelling state until
  // it is mounted anew. The progress is fixed too.
  const [isCancelling, setIsCancelling] = useState(false);
  return (
    <Frame>
      <DownloadingVideoPlaceholder
        thumbnailUrl={video?.thumbnailImage?.url}
        progress={42}
        isCancelling={isCancelling}
        onCancel={() => setIsCancelling(true)}
      />
    </Frame>
  );
}

/**
 * Gives its content a height from the available width: 320 wide becomes 180 high. Whatever sticks
 * out of the rounded corners is cut off.
 */
const Frame = ({ children }: { children: ReactNode }) => (
  <View style={{ aspectRatio: 16 / 9, overflow: 'hidden', borderRadius: 20 }}>{children}</View>
);

function Teaser() {
  const { video } = useBaseVideo('landing', true);
  // The banner is mounted only once the video is there. A missing thumbnail is passed on as an
  // empty string.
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
  ...['sun-salutation', 'why-we-squat', 'live-boxing', 'live-evening-yoga', 'live-morning-yoga'].map(id => ({
    title: id,
    // Ids that begin with "live" get a player told that it is alone on the screen: true for
    // "live-boxing", false for "why-we-squat".
    render: () => (
      <PlayerKit>
        <KitPlayer id={id} aloneOnThisScreen={id.startsWith('live')} />
      </PlayerKit>
    ),
  })),
  {
    title: 'The phone’s own player, and a download',
    render: () => (
      <PlayerKit>
        <NativeVideo />
        <DownloadingVideo />
      </PlayerKit>
    ),
  },
  {
    title: 'A page’s teaser',
    render: () => (
      <PlayerKit>
        <Teaser />
      </PlayerKit>
    ),
  },
];
