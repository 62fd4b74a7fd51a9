import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { pictureSize } from './pictureSize';
import type { CallStream, Facing, Media, PeerConnectionClass, StreamViewProps } from './types';

/** On a phone the others are heard by themselves. */
class AudiblePeerConnection extends window.RTCPeerConnection {
  private readonly sound = new Audio();

  constructor(configuration?: RTCConfiguration) {
    super(configuration);
    this.addEventListener('track', ({ streams: [stream] }) => {
      if (this.sound.srcObject === stream) return;
      this.sound.srcObject = stream;
      this.play();
    });
  }

  /** A page that nobody has pressed yet must be silent. */
  private play = () => {
    window.removeEventListener('click', this.play);
    this.sound.play().catch(() => {
      if (this.sound.srcObject) window.addEventListener('click', this.play);
    });
  };

  override close() {
    super.close();
    window.removeEventListener('click', this.play);
    this.sound.srcObject = null;
  }
}

export const RTCPeerConnection: PeerConnectionClass = AudiblePeerConnection;

/** The camera beside the one in use, on devices that don't tell where their cameras look. */
async function findOtherCamera(track: MediaStreamTrack | undefined) {
  const devices = await navigator.mediaDevices.enumerateDevices();
  const cameras = devices.filter(({ kind }) => kind === 'videoinput').map(({ deviceId }) => deviceId);
  const current = cameras.indexOf(track?.getSettings().deviceId ?? '');
  return cameras[(current + 1) % cameras.length];
}

async function capture(track: MediaStreamTrack | undefined, facing: Facing) {
  const tellsFacing = !!track?.getSettings().facingMode;
  const camera = tellsFacing ? { facingMode: facing } : { deviceId: { exact: await findOtherCamera(track) } };
  return navigator.mediaDevices.getUserMedia({ video: { ...pictureSize, ...camera } });
}

export const media: Media = {
  open: () => navigator.mediaDevices.getUserMedia({ audio: true, video: { ...pictureSize, facingMode: 'user' } }),
  async turnCamera(stream, facing) {
    if (!(stream instanceof MediaStream)) return stream;
    const [old] = stream.getVideoTracks();
    const [track] = (await capture(old, facing)).getVideoTracks();
    track.enabled = old?.enabled ?? true;
    old?.stop();
    return new MediaStream([...stream.getAudioTracks(), track]);
  },
  close(stream) {
    for (const track of stream.getTracks()) track.stop();
  },
};

export function StreamView({ stream, isMirrored = false, style }: StreamViewProps) {
  return (
    <View style={style}>
      <Picture stream={stream} isMirrored={isMirrored} />
    </View>
  );
}

function Picture({ stream, isMirrored }: { stream: CallStream; isMirrored: boolean }) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (video.current && stream instanceof MediaStream) video.current.srcObject = stream;
  }, [stream]);
  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      style={{ width: '100%', height: '100%', objectFit: 'cover', transform: isMirrored ? 'scaleX(-1)' : undefined }}
    />
  );
}
