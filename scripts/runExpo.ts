/*
 * Runs the project's own Expo command to its end and hands back its output, from which
 * buildPhoneApps takes the manifest.
 */
import { execFile } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';

/** Gives what the command prints, and fails with it. */
export async function runExpo(flags: string[], environment: Record<string, string>) {
  const command = join(__dirname, '../node_modules/.bin/expo');
  const env = { ...process.env, ...environment, EXPO_NO_TELEMETRY: '1' };
  try {
    // Allows 64 MiB of output. Beyond Node's default of 1 MiB the command would be stopped with an
    // error.
    const { stdout } = await promisify(execFile)(command, flags, { env, maxBuffer: 2 ** 26 });
    return stdout;
  } catch (error) {
    const { stdout, stderr } = error as { stdout: string; stderr: string };
    throw new Error(`expo ${flags.join(' ')} failed:\n${stdout}\n${stderr}`);
  }
}
