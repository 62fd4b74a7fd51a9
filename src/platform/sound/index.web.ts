import type { CreateSound } from './types';

export const createSound: CreateSound = file => {
  const audio = new Audio();
  audio.preload = 'none';
  audio.loop = true;
  audio.src = String(file);
  return {
    play() {
      audio.currentTime = 0;
      return audio.play();
    },
    stop: () => audio.pause(),
  };
};
