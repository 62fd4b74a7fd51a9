/** `npm run kit`: every piece of the UI kit in a browser, see `e2e/kitSheet`. */
import { spawn } from 'node:child_process';
import { findPort } from './services';

async function main() {
  const port = await findPort(8090);
  console.log(`The kit opens at http://localhost:${port}?theme=light&locale=en`);
  spawn('node_modules/.bin/expo', ['start', '--web', '--port', `${port}`], {
    env: { ...process.env, APP_ENTRY: 'e2e/kitSheet/index.tsx', BROWSER: 'none', EXPO_NO_TELEMETRY: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

void main();
