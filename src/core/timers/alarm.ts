import { recordSilently } from '~/core/errors/recordSilently';
import { debounce } from '~/core/hooks/useDebounce';
import { createSound } from '~/platform/sound';

const sound = createSound(require('~/assets/sounds/wecker.mp3'));
const endRinging = debounce(sound.stop, 60_000);

/** One for all countdowns: it rings for a minute after the last one's end, or until the user touches the app. */
export const alarm = {
  ring() {
    sound.play().catch(recordSilently('Playing the alarm'));
    endRinging();
  },
  stop: sound.stop,
};
