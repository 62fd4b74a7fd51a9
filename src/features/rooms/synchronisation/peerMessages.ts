/** Where the sender's video was, in seconds, and when, by the room's clock. */
export type VideoSynchronization = {
  position: number;
  timedAt: number;
  type: 'play' | 'pause';
  /** Only while nobody has played, paused or moved it: since when the sender has been there. */
  joinedAt?: number;
};

/** What members tell each other, by type. */
export type PeerMessages = {
  VideoSynchronization: VideoSynchronization;
  /** "Where are you?" */
  InitialVideoSynchronization: Record<string, never>;
  mute_state: { muted: boolean };
  video_streaming_state: { streaming: boolean };
};

export type PeerMessageType = keyof PeerMessages;

type Values = Record<string, unknown>;

/** Anybody with an invitation can send anything: each reader gives what fits, or nothing. */
const readers: { [Type in PeerMessageType]: (values: Values) => PeerMessages[Type] | undefined } = {
  VideoSynchronization: ({ position, timedAt, type, joinedAt }) =>
    isTime(position) &&
    isTime(timedAt) &&
    (joinedAt === undefined || isTime(joinedAt)) &&
    (type === 'play' || type === 'pause')
      ? { position, timedAt, type, joinedAt }
      : undefined,
  InitialVideoSynchronization: () => ({}),
  mute_state: ({ muted }) => (typeof muted === 'boolean' ? { muted } : undefined),
  video_streaming_state: ({ streaming }) => (typeof streaming === 'boolean' ? { streaming } : undefined),
};

const isTime = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);
const isRecord = (value: unknown): value is Values => typeof value === 'object' && value !== null;

export const readPayload = <Type extends PeerMessageType>(type: Type, values: Values) => readers[type](values);

function toText(data: unknown) {
  if (typeof data === 'string') return data;
  const bytes = data instanceof ArrayBuffer ? new Uint8Array(data) : data;
  return bytes instanceof Uint8Array ? Array.from(bytes, byte => String.fromCharCode(byte)).join('') : '';
}

/** Opens a message as it came, text or bytes. Gives nothing when it isn't one. */
export function openMessage(data: unknown) {
  try {
    const message: unknown = JSON.parse(toText(data));
    if (isRecord(message) && isRecord(message.payload)) return { type: message.type, values: message.payload };
  } catch {
    // Not even JSON.
  }
  return undefined;
}
