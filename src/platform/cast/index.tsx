import { View } from 'react-native';
import {
  CastButton,
  CastContext,
  type CastSession as DeviceSession,
  type MediaStatus,
  RemoteMediaClient,
} from 'react-native-google-cast';
import type { Cast, CastMediaStatus, CastSession } from './types';

const sessions = CastContext.getSessionManager();
const discovery = CastContext.getDiscoveryManager();
/** There is one for whatever device is connected. */
const client = new RemoteMediaClient();

const unsubscribe = (subscription: { remove: () => void }) => () => subscription.remove();

const toStatus = (status: MediaStatus | null): CastMediaStatus | null =>
  status && {
    contentId: status.mediaInfo?.contentId,
    streamDuration: status.mediaInfo?.streamDuration,
    streamPosition: status.streamPosition,
    playerState: status.playerState ?? undefined,
  };

const toSession = (session: DeviceSession): CastSession => ({
  getDevice: () => session.getCastDevice(),
  getMediaStatus: async () => toStatus(await session.client.getMediaStatus()),
  loadMedia: ({ contentId, contentUrl, streamDuration, title, imageUrl }) =>
    session.client.loadMedia({
      mediaInfo: {
        contentId,
        contentUrl,
        streamDuration,
        metadata: { type: 'movie', title, images: imageUrl ? [{ url: imageUrl }] : [] },
      },
    }),
});

export const cast: Cast = {
  isAvailable: true,
  // Android opens its dialog from this button, so it has to be there. Its own press would pass the app by.
  CastIcon: ({ color }) => (
    <View pointerEvents="none">
      <CastButton style={{ width: 32, height: 32, tintColor: color }} tintColor={color} />
    </View>
  ),

  getState: () => CastContext.getCastState(),
  onStateChange: listener => unsubscribe(CastContext.onCastStateChanged(listener)),

  async getSession() {
    const session = await sessions.getCurrentCastSession();
    return session && toSession(session);
  },
  onSessionStarted(listener) {
    const tell = (session: DeviceSession) => listener(toSession(session));
    const subscriptions = [sessions.onSessionStarted(tell), sessions.onSessionResumed(tell)];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
  // The package passes on no codes.
  onSessionSuspended: listener => unsubscribe(sessions.onSessionSuspended(() => listener())),
  onSessionEnded: listener => unsubscribe(sessions.onSessionEnded((_, error) => listener(error ?? undefined))),
  onSessionStartFailed: listener => unsubscribe(sessions.onSessionStartFailed((_, error) => listener(error))),
  startSession: deviceId => sessions.startSession(deviceId),
  stopCasting: () => sessions.endCurrentSession(true),

  startDiscovery: () => discovery.startDiscovery(),
  getDevices: () => discovery.getDevices(),
  onDevicesUpdated: listener => unsubscribe(discovery.onDevicesUpdated(listener)),

  onMediaStatusUpdated: listener => unsubscribe(client.onMediaStatusUpdated(status => listener(toStatus(status)))),
  onMediaPlaybackEnded: listener => unsubscribe(client.onMediaPlaybackEnded(status => listener(toStatus(status)))),

  showCastDialog: () => CastContext.showCastDialog(),
  showExpandedControls: async () => CastContext.showExpandedControls(),
};
