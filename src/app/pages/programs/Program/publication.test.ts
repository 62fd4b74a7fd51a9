/*
 * Runs a table of programs through both publication helpers, checking the index of the first week
 * that is not fully published and the notice below the weeks.
 */
import { addDays, subDays } from 'date-fns';
import { getFirstNonFullyPublishedWeekIndex, getUnpublishedSessionsTextDisplay } from './publication';

/**
 * A whole day away from now, so that the running time of the tests cannot carry a session across
 * the boundary.
 */
const past = { publicationDate: subDays(new Date(), 1).toISOString() };
const future = { publicationDate: addDays(new Date(), 1).toISOString() };
const undated = { publicationDate: null };

// A row without a notice expects undefined.
it.each([
  { is: 'without weeks', weeks: [], last: null, notice: 'The sessions will be published soon' },
  { is: 'that is there as a whole', weeks: [[past], [undated]], isComplete: true, last: null, notice: undefined },
  {
    is: 'in the middle of a week',
    weeks: [[past], [past, future], [undated]],
    last: 1,
    notice: 'The following sessions will be published soon',
  },
  { is: 'whose last week is empty', weeks: [[past], []], last: 1, notice: undefined },
  { is: 'that has all its sessions, some of them for later', weeks: [[future]], isComplete: true, last: 0 },
])('a program $is', ({ weeks, isComplete = false, last, notice }) => {
  const allWeeks = weeks.map(sessions => ({ sessions }));
  expect(getFirstNonFullyPublishedWeekIndex(allWeeks)).toBe(last);
  expect(getUnpublishedSessionsTextDisplay(allWeeks, isComplete)).toBe(notice);
});
