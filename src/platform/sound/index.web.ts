import type { CreateSound } from './types';

export const createSound: CreateSound = file => {
  const audio = new Audio();
  audio.preload = 'none';
  audio.loop = true;
  audio.src = String(file);
  // Safari later plays only what a press has loaded.
  addEventListener('click', () => audio.load(), { capture: true, once: true });
  return {
    play() {
      audio.currentTime = 0;
      return audio.play();
    },
    stop: () => audio.pause(),
  };
};
