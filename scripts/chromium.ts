/*
 * Looks for an installed Chromium or Chrome and, as root where apt-get exists, installs one and
 * looks again. The result is undefined when there is still none.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];
const MAC_CHROME = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

function find() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  // Names go before folders: chromium in the last folder of PATH wins over google-chrome in the
  // first.
  const onPath = names.flatMap(name => folders.map((folder: string) => join(folder, name)));
  const candidates = [process.env.CHROMIUM_PATH, ...onPath, MAC_CHROME];
  return candidates.find(path => path && existsSync(path));
}

/** The browser for the tests: CHROMIUM_PATH, else one on PATH, else Debian's, which root may install. */
export function findChromium() {
  const found = find();
  // Where getuid doesn't exist, as on Windows, this counts as not being root.
  if (found || process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return found;
  console.log('Installing Chromium for the browser tests …');
  for (const flags of [['update'], ['install', '-y', 'chromium']]) {
    spawnSync('apt-get', ['-qq', ...flags], { stdio: ['ignore', 'ignore', 'inherit'] });
  }
  return find();
}
