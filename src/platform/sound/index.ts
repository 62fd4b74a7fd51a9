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
      await setAudioModeAsync(mode);
      player ??= createAudioPlayer(file);
      await player.seekTo(0);
      player.play();
    },
    stop: () => player?.pause(),
  };
};
