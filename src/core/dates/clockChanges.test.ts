import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

it.each([
  ['Europe/Paris', '2026-03-29', '2026-10-25'],
  ['America/Los_Angeles', '2026-03-08', '2026-11-01'],
  ['Pacific/Auckland', '2026-04-05', '2026-09-27'],
])('keeps days and times in %s when the clock changes', (zone, first, second) => {
  const script = join(__dirname, 'printClockChanges.ts');
  const output = execFileSync(process.execPath, ['--import', 'tsx', script], { env: { ...process.env, TZ: zone } });
  expect(JSON.parse(String(output))).toEqual({ changes: [first, second], faults: [] });
});
