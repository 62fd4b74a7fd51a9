import { getSocialSessionDescription } from './getSocialSessionDescription';

const video = (name: string | undefined, durationInSeconds: number | null = 300) => ({
  displayName: name === undefined ? null : { localized: name },
  video: { durationInSeconds },
});

it.each([
  ['two videos', [video('Warm-up'), video('Legs', 1500)], '1️⃣ Warm-up (5 min) 2️⃣ Legs (25 min)'],
  ['videos without a name or a length', [video(undefined), video('Core', null), video('Legs')], '3️⃣ Legs (5 min)'],
  ['nothing to tell', [video(undefined)], undefined],
])('describes a session of %s', (_, videos, description) => {
  expect(getSocialSessionDescription({ videos })).toBe(description);
});

it('numbers ten videos', () => {
  const description = getSocialSessionDescription({ videos: Array.from({ length: 11 }, () => video('A')) });
  expect(description).toMatch(/9️⃣ A \(5 min\) 🔟 A \(5 min\) {2}A \(5 min\)$/u);
});
