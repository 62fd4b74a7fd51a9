import { toast } from '~/core/errors/toast';
import { debounce } from '~/core/hooks/useDebounce';

const GATHERING_MS = 200;
const PAUSE_MS = 3000;

let lines: string[] = [];

function show() {
  const text = lines.join('\n');
  lines = [];
  if (!text) return;
  toast.showInfo(text, {
    duration: PAUSE_MS,
    uncappedNumberOfLines: true,
    withoutIcon: true,
    shouldForceDisplayOnMainView: true,
  });
}

/** Shows at once, then not again before a pause without new lines. */
const showGathered = debounce(debounce(show, PAUSE_MS, { leading: true }), GATHERING_MS);

/** Shows testers what analytics is told, many lines in one toast. */
export const LogToast = {
  queue(line: string) {
    lines.push(line);
    showGathered();
  },
};
