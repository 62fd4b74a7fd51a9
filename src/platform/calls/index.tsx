import { MediaStream, mediaDevices, RTCPeerConnection as NativePeerConnection, RTCView } from 'react-native-webrtc';
import { pictureSize } from './pictureSize';
import type { Media, PeerConnectionClass, StreamView as StreamViewType } from './types';

export const RTCPeerConnection: PeerConnectionClass = NativePeerConnection;

export const media: Media = {
  open: () => mediaDevices.getUserMedia({ audio: true, video: { ...pictureSize, facingMode: 'user' } }),
  async turnCamera(stream, facing) {
    if (stream instanceof MediaStream) {
      await stream.getVideoTracks()[0]?.applyConstraints({ ...pictureSize, facingMode: facing });
    }
    return stream;
  },
  close(stream) {
    for (const track of stream.getTracks()) track.stop();
    if (stream instanceof MediaStream) stream.release();
  },
};

export const StreamView: StreamViewType = ({ stream, isMirrored, style }) => (
  <RTCView
    streamURL={stream instanceof MediaStream ? stream.toURL() : undefined}
    mirror={isMirrored}
    objectFit="cover"
    style={style}
  />
);
