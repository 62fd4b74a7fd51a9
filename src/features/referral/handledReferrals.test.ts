import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

it('ends a reward on the day that it names, west of Greenwich too', () => {
  const script = `
    const { getMaxExpirationDate } = require(${JSON.stringify(join(__dirname, 'handledReferrals.ts'))});
    console.log(getMaxExpirationDate([{ expirationDate: '2026-05-04' }]).toDateString());
  `;
  const output = execFileSync(process.execPath, ['--import', 'tsx', '-e', script], {
    env: { ...process.env, TZ: 'America/New_York' },
  });
  expect(String(output).trim()).toBe('Mon May 04 2026');
});
