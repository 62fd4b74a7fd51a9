import { avatarsList } from './avatarsList';
import { getCoachesLabel, getCoachName } from './coaches';
import { formatLargeNumber, getEnrolledUsersFormatedLabel, getRandomFalseUsers } from './participants';

it.each([
  [0, '0'],
  [1000, '1000'],
  [1001, '1 k'],
  [1050, '1.1 k'],
  [1949, '1.9 k'],
  [9999, '10 k'],
  [10_001, '10 k'],
  [999_500, '1000 k'],
  [1_000_000, '1000 k'],
  [1_000_001, '1 M'],
  [1_234_567, '1.23 M'],
  [15_000_000, '15 M'],
  [250_000_000, '250 M'],
])('%i participants are written "%s", on one line', (count, text) => {
  expect(getEnrolledUsersFormatedLabel(count)).toBe(text.replace(' ', '\u00a0'));
});

it('parts thousands', () => {
  expect([999, 1000, 1234567].map(formatLargeNumber)).toEqual(['999', '1\u00a0000', '1\u00a0234\u00a0567']);
});

it('shows the same different faces for a content each time, and others for other contents', () => {
  const facesOf = (id: string, gender?: 'MALE' | 'FEMALE') =>
    getRandomFalseUsers(3, id, gender).map(face => avatarsList[gender === 'MALE' ? 'man' : 'woman'].indexOf(face));
  const ids = Array.from({ length: 30 }, (_, index) => `program-${index}`);
  const choices = ids.map(id => facesOf(id));

  expect(choices.map(faces => new Set(faces).size)).toEqual(ids.map(() => 3));
  expect(ids.map(id => facesOf(id, 'MALE'))).toEqual(choices);
  expect(new Set(choices.map(String)).size).toBeGreaterThan(25);
  expect(new Set(choices.flat()).size).toBe(19);
  expect(getRandomFalseUsers(0, 'program', 'MALE')).toEqual([]);
});

it('introduces coaches and guests', () => {
  expect([getCoachesLabel(1, 0), getCoachesLabel(2, 0), getCoachesLabel(1, 2)]).toEqual([
    'Coach:',
    'Coaches:',
    'Coach & Guests:',
  ]);
  expect(getCoachName('ÉLODIE JEAN-LUC MARTIN')).toBe('Élodie Jean-Luc Martin');
});
