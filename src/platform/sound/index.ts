import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { CreateSound } from './types';

/** Heard above the user's music, and in silent mode as the system's own alarms are. */
const mode = {
  playsInSilentMode: true,
  interruptionMode: 'mixWithOthers',
  allowsRecording: false,
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
} as const;

export const createSound: CreateSound = file => {
  let player: AudioPlayer | undefined;
  return {
    async play() {
      player ??= createAudioPlayer(file);
      player.loop = true;
      await setAudioModeAsync(mode);
      player?.play();
    },
    stop() {
      // One that is only paused may start again by itself: after a call, or when the app comes back.
      player?.release();
      player = undefined;
    },
  };
};
