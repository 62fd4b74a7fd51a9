import { runExpo } from './runExpo';

/** Builds the app for production, for a browser. Gives the folder. */
export async function buildWebApp(folder: string, environment: Record<string, string>) {
  await runExpo(['export', '--platform', 'web', '--output-dir', folder], environment);
  return folder;
}
