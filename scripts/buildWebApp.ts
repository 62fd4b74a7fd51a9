import { spawnSync } from 'node:child_process';
import { join } from 'node:path';

/** Builds the app for production, for a browser. Gives the folder. */
export function buildWebApp(folder: string, environment: Record<string, string>) {
  const { status, stdout, stderr } = spawnSync(
    join(__dirname, '../node_modules/.bin/expo'),
    ['export', '--platform', 'web', '--output-dir', folder],
    { env: { ...process.env, ...environment, EXPO_NO_TELEMETRY: '1' }, encoding: 'utf8' },
  );
  if (status !== 0) throw new Error(`The browser build failed:\n${stdout}\n${stderr}`);
  return folder;
}
