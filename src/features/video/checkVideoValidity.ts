import { errorReporting } from '~/core/errors/errorReporting';

const report = (problem: string) =>
  errorReporting.recordError(new Error(problem), { context: 'Checking video validity' });

/** Whether a signed address can still be opened, by the device's clock. It carries its end in seconds. */
export function checkVideoValidity(url: string | null | undefined): url is string {
  if (!url) {
    report('No file url in video');
    return false;
  }
  const exp = new URLSearchParams(url.split('#')[0].split('?')[1]).get('exp');
  if (!exp) {
    report('No expiration date');
    return false;
  }
  return Date.now() < Number(exp) * 1000;
}
