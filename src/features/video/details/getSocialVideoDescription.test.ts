import { getSocialVideoDescription } from './getSocialVideoDescription';

const [ada, grace, joan] = [{ name: 'ADA' }, { name: 'grace' }, { name: 'Joan' }];

it.each([
  [1500, [ada], 'Video of 25 min with Ada'],
  [1500, [ada, grace], 'Video of 25 min with Ada and Grace'],
  [1500, [ada, grace, joan], 'Video of 25 min with Ada, Grace and Joan'],
  [0, [ada], undefined],
  [1500, undefined, undefined],
])('describes a video of %s s by %j', (durationInSeconds, coaches, description) => {
  expect(getSocialVideoDescription({ durationInSeconds, coaches })).toBe(description);
});
