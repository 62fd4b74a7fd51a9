import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { runExpo } from './runExpo';

/**
 * Builds the scripts that Android and iOS run, readable and with animations that need no native side, and the manifest
 * that their native projects would carry. Gives the folder.
 */
export async function buildPhoneApps(folder: string, environment: Record<string, string>) {
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const [manifest] = await Promise.all([
    runExpo(['config', '--json', '--type', 'public'], environment),
    runExpo(['export', ...platforms, '--no-bytecode', '--no-minify', '--output-dir', folder], {
      ...environment,
      ANIMATIONS_IN_SCRIPT: '1',
    }),
  ]);
  writeFileSync(join(folder, 'manifest.json'), manifest);
  return folder;
}
