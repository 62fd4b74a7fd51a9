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
  let isWanted = false;
  return {
    async play() {
      isWanted = true;
      await setAudioModeAsync(mode);
      player ??= createAudioPlayer(file);
      player.loop = true;
      await player.seekTo(0);
      if (isWanted) player.play();
    },
    stop() {
      // Every touch of the app comes here, and on iOS a pause ends the audio session of all players.
      if (isWanted) player?.pause();
      isWanted = false;
    },
  };
};
