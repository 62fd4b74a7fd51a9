/*
 * Switches the tracks of the user's own stream and keeps three views of them in step: the tracks
 * themselves, the state shown here and what the peers are told. Own changes go to all peers; a
 * peer whose connection has just opened gets the present state alone. Events from peers travel the
 * other way, into their entries through updatePeerInfo.
 */
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { CallStream } from '~/platform/calls/types';
import type { AddConnectListener, PeerInfo } from '../peers/usePeers';
import type { PeerDataChannels } from '../synchronisation/usePeerDataChannels';

type Options = {
  myStream?: CallStream;
  myStreamRef: RefObject<CallStream | undefined>;
  updatePeerInfo: (peerId: string, fields: Partial<Omit<PeerInfo, 'id'>>) => void;
  addConnectListener: AddConnectListener;
  peerDataChannels: PeerDataChannels;
};

/** Without a stream both are off: it may have been refused. */
const isMuted = (stream?: CallStream) => !stream?.getAudioTracks().some(({ enabled }) => enabled);
const isStreaming = (stream?: CallStream) => !!stream?.getVideoTracks().some(({ enabled }) => enabled);

/** Whether microphones and cameras are on: here the user's own, which the others are told, and theirs in return. */
export function useStreamingAudioVideoState({
  myStream,
  myStreamRef,
  updatePeerInfo,
  addConnectListener,
  peerDataChannels: { addPeerEventListener, sendEventToPeer, sendEventToPeers },
}: Options) {
  // Matches what isMuted gives without a stream, until the first one arrives.
  const [isMyMicrophoneMuted, setIsMyMicrophoneMuted] = useState(true);
  const [isMyVideoStreaming, setIsMyVideoStreaming] = useState(false);

  // The value is read back from the tracks, not taken from the request: unmuting a stream that has
  // no audio track still reports muted true.
  function tellMicrophone(stream: CallStream) {
    const muted = isMuted(stream);
    sendEventToPeers('mute_state', { muted });
    setIsMyMicrophoneMuted(muted);
  }

  function tellCamera(stream: CallStream) {
    const streaming = isStreaming(stream);
    sendEventToPeers('video_streaming_state', { streaming });
    setIsMyVideoStreaming(streaming);
  }

  // Without a stream nothing is switched, nobody is told and the shown state stays as it is.
  function switchMicrophone(isOn: boolean) {
    const stream = myStreamRef.current;
    if (!stream) return;
    for (const track of stream.getAudioTracks()) track.enabled = isOn;
    tellMicrophone(stream);
  }

  function switchCamera(isOn: boolean) {
    const stream = myStreamRef.current;
    if (!stream) return;
    for (const track of stream.getVideoTracks()) track.enabled = isOn;
    tellCamera(stream);
  }

  // An effect event, so the effect below runs for a new stream and not for each render that makes
  // these functions anew.
  const tellAll = useEffectEvent((stream: CallStream) => {
    tellMicrophone(stream);
    tellCamera(stream);
  });
  // Also runs when another stream replaces the first, since its tracks may be on or off
  // differently.
  useEffect(() => {
    if (myStream) tellAll(myStream);
  }, [myStream]);

  // Somebody who connects later has missed the earlier events. Without a stream this still sends
  // muted true and streaming false.
  const tellOne = useEffectEvent((peerId: string) => {
    const stream = myStreamRef.current;
    sendEventToPeer('mute_state', { muted: isMuted(stream) }, peerId);
    sendEventToPeer('video_streaming_state', { streaming: isStreaming(stream) }, peerId);
  });
  // The name is the key of the registration, and the returned function removes it on cleanup.
  useEffect(() => addConnectListener('streaming_audio_video_state', peerId => tellOne(peerId)), [addConnectListener]);

  // A message from a peer that is no longer listed changes nothing: updatePeerInfo ignores unknown
  // ids.
  useEffect(
    () =>
      addPeerEventListener('mute_state', ({ payload, fromPeerId }) =>
        updatePeerInfo(fromPeerId, { isMicrophoneMuted: payload.muted }),
      ),
    [addPeerEventListener, updatePeerInfo],
  );
  useEffect(
    () =>
      addPeerEventListener('video_streaming_state', ({ payload, fromPeerId }) =>
        updatePeerInfo(fromPeerId, { isStreamingVideo: payload.streaming }),
      ),
    [addPeerEventListener, updatePeerInfo],
  );

  return {
    isMyMicrophoneMuted,
    muteMyMicrophone: () => switchMicrophone(false),
    unmuteMyMicrophone: () => switchMicrophone(true),
    isMyVideoStreaming,
    startStreamingVideo: () => switchCamera(true),
    stopStreamingVideo: () => switchCamera(false),
  };
}
