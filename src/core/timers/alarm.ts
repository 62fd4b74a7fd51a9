import { recordSilently } from '~/core/errors/recordSilently';
import { debounce } from '~/core/hooks/useDebounce';
import { createSound } from '~/platform/sound';

const sound = createSound(require('~/assets/sounds/wecker.mp3'));
/** Whoever touches the app sooner is busy with something else, and hasn't heard it yet. */
const HEARD_AFTER_MS = 2000;
let ringingSince = 0;

const endRinging = debounce(sound.stop, 60_000);

/** One for all countdowns: it rings for a minute after the last one's end, or until the user touches the app. */
export const alarm = {
  ring() {
    ringingSince = Date.now();
    sound.play().catch(recordSilently('Playing the alarm'));
    endRinging();
  },
  stop: sound.stop,
  stopOnceHeard() {
    if (Date.now() - ringingSince >= HEARD_AFTER_MS) sound.stop();
  },
};
