import { toast } from '~/core/errors/toast';

const GATHERING_MS = 200;
const PAUSE_MS = 3000;

let lines: string[] = [];
let gathering: ReturnType<typeof setTimeout> | undefined;
let pause: ReturnType<typeof setTimeout> | undefined;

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
function showOrWait() {
  if (!pause) show();
  clearTimeout(pause);
  pause = setTimeout(() => {
    pause = undefined;
    show();
  }, PAUSE_MS);
}

/** Shows testers what analytics is told, many lines in one toast. */
export const LogToast = {
  queue(line: string) {
    lines.push(line);
    clearTimeout(gathering);
    gathering = setTimeout(showOrWait, GATHERING_MS);
  },
};
