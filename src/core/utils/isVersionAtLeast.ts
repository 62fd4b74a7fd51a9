/** Major, minor and patch, then what marks a version as one before the release. */
const VERSION = /^(\d+)\.(\d+)\.(\d+)(?:-([\w.-]+))?(?:\+[\w.-]+)?$/;

/** Compares semantic versions. False when one of them is none. */
export function isVersionAtLeast(version: string, minimum: string) {
  const [actual, lowest] = [VERSION.exec(version), VERSION.exec(minimum)];
  if (!actual || !lowest) return false;

  const differing = [1, 2, 3].find(part => Number(actual[part]) !== Number(lowest[part]));
  if (differing) return Number(actual[differing]) > Number(lowest[differing]);
  return !actual[4] || (!!lowest[4] && actual[4].localeCompare(lowest[4], 'en', { numeric: true }) >= 0);
}
