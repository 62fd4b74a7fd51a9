/** @jest-environment node */
import { scalars } from './scalars';

// The first two rows pin down time zones: an offset of +01:00 turns 10:00 into 09:00 UTC, and a
// bare day means midnight UTC.
it.each([
  ['DateTime', '2026-02-28T10:00:00+01:00', new Date('2026-02-28T09:00:00Z')],
  ['DateTime', '2026-02-28', new Date('2026-02-28T00:00:00Z')],
  ['Day', '2024-02-29', '2024-02-29'],
  ['EmailAddress', 'ann+app@halvora.example', 'ann+app@halvora.example'],
  ['JSON', { any: ['thing'] }, { any: ['thing'] }],
] as const)('%s reads %j', (name, value, read) => {
  expect(scalars[name].parseValue(value)).toEqual(read);
});

// The number 1767225600 fails on its type before any date is tried, while 30 February has the
// right shape but is no real day.
it.each([
  ['DateTime', 'tomorrow', 'INVALID_DATE_TIME'],
  ['DateTime', '2026-02-30', 'INVALID_DATE_TIME'],
  ['DateTime', 1767225600, 'DateTime must be a text'],
  ['Day', '2026-02-30', 'INVALID_DAY'],
  ['Day', '2026-02-03T10:00:00Z', 'INVALID_DAY'],
  ['EmailAddress', 'ann@halvora', 'INVALID_EMAIL_ADDRESS'],
  ['Upload', 'me.png', 'INVALID_UPLOAD'],
] as const)('%s refuses %j', (name, value, message) => {
  expect(() => scalars[name].parseValue(value)).toThrow(
    expect.objectContaining({ message: expect.stringContaining(message), extensions: { code: 'BAD_USER_INPUT' } }),
  );
});
