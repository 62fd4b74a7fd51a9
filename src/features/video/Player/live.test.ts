import { getLiveInitialPosition, getLiveStatus } from './live';

const now = Date.parse('2026-05-04T18:00:00Z');

it.each([
  ['2026-05-04T18:10:00Z', 'waiting', 0],
  ['2026-05-04T17:58:25Z', 'running', 95],
  ['2026-05-04T16:00:00Z', 'ended', 3600],
  [null, undefined, 0],
])('an hour from %s is %s, at %s s', (liveStartDate, status, position) => {
  jest.spyOn(Date, 'now').mockReturnValue(now);
  const video = { liveStartDate, durationInSeconds: 3600 };
  expect(getLiveStatus(video)).toBe(status);
  expect(getLiveInitialPosition(video, now)).toBe(position);
});
