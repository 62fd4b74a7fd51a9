import type { CallStream, Media, PeerConnectionClass, StreamView as StreamViewType } from '~/platform/calls/types';

const createTrack = (kind: string) => ({
  kind,
  enabled: true,
  readyState: 'live',
  stop() {
    this.readyState = 'ended';
  },
});

function createStream(): CallStream {
  const [audio, video] = [createTrack('audio'), createTrack('video')];
  return { getTracks: () => [audio, video], getAudioTracks: () => [audio], getVideoTracks: () => [video] };
}

export const media: Media = {
  open: async () => createStream(),
  turnCamera: async stream => stream,
  close(stream) {
    for (const track of stream.getTracks()) track.stop();
  },
};

/** Nobody is reached. */
const nothing = async () => {};
export const RTCPeerConnection: PeerConnectionClass = class {
  connectionState = 'new';
  signalingState = 'stable';
  createDataChannel = () => ({ readyState: 'connecting', send() {}, addEventListener() {} });
  addTrack = () => ({ replaceTrack: nothing });
  addTransceiver() {}
  createOffer = async () => ({});
  createAnswer = async () => ({});
  setLocalDescription = nothing;
  setRemoteDescription = nothing;
  addIceCandidate = nothing;
  restartIce() {}
  close() {}
  addEventListener() {}
};

export const StreamView: StreamViewType = () => null;
