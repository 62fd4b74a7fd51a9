/** @jest-environment node */
import { programs } from '../catalogue/programs';
import { createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';

/**
 * Read from the catalogue, so that the counts expected below follow its number of sessions.
 */
const program = programs.get('back-to-it');

async function setUp() {
  const backend = createBackend();
  await signUp(backend, 'ann');
  const send = sendTo(backend, 'ann');
  const change = async (fields: string) => {
    const { errors } = await send({ query: `mutation { ${fields} }` });
    // GraphQL answers errors beside the data, so a refused mutation would go unnoticed if it
    // weren't thrown here.
    if (errors) throw new Error(errors[0].message);
  };
  return {
    change,
    // The status stands without quotes in the query because it is an enum value.
    enroll: (programId: string, status = 'CONFIRMED') =>
      change(`enrollToProgram(isEnrolled: true, programId: "${programId}", status: ${status})`),
    markSession: (sessionId: string, isDone = true) =>
      change(`markSessionAsDone(isDone: ${isDone}, sessionId: "${sessionId}")`),
    // Gives the status, the number of sessions left of whatever type, and the ids of the programs
    // in progress in their order, as one array to compare at once.
    async read() {
      const { data } = await send<{
        program: { myEnrollmentStatus: string; myProgress: { remainingSessionsCount: number } };
        me: { enrolledPrograms: { id: string }[] };
      }>({
        query: `{
          program(id: "${program.id}") { myEnrollmentStatus myProgress { remainingSessionsCount } }
          me { enrolledPrograms(limit: 10, offset: 0) { id } }
        }`,
      });
      return [
        data?.program.myEnrollmentStatus,
        data?.program.myProgress.remainingSessionsCount,
        data?.me.enrolledPrograms.map(({ id }) => id),
      ];
    },
  };
}

it('follows a program from a first look to its end, a new start and leaving', async () => {
  const { change, enroll, markSession, read } = await setUp();
  const count = program.sessions.length;
  expect(await read()).toEqual([null, count, []]);

  await enroll(program.id, 'PENDING');
  // A pending program has a status but isn't listed as in progress, which takes CONFIRMED.
  expect(await read()).toEqual(['PENDING', count, []]);

  await markSession(program.sessions[0].id);
  await enroll(program.id);
  await enroll('move-freely');
  // Asking for PENDING doesn't lower a confirmed enrollment, yet it moves the program to the top,
  // above the one joined just before.
  await enroll(program.id, 'PENDING');
  expect(await read()).toEqual(['CONFIRMED', count - 1, ['back-to-it', 'move-freely']]);

  await enroll('move-freely');
  // Joining the other program again has put that one first. The mark brings this one back to the
  // top.
  await markSession(program.sessions[1].id);
  expect(await read()).toEqual(['CONFIRMED', count - 2, ['back-to-it', 'move-freely']]);

  // The first two sessions are marked a second time, which changes nothing. With none left the
  // program leaves the list but stays confirmed.
  for (const { id } of program.sessions) await markSession(id);
  expect(await read()).toEqual(['CONFIRMED', 0, ['move-freely']]);

  await change(`resetProgramDoneSessions(programId: "${program.id}")`);
  // A new start clears the marks and not the enrollment, so the program is listed again, in the
  // place it had kept.
  expect(await read()).toEqual(['CONFIRMED', count, ['back-to-it', 'move-freely']]);

  await markSession(program.sessions[0].id);
  await change(`enrollToProgram(isEnrolled: false, programId: "${program.id}")`);
  // Leaving clears the mark set just before, hence the full count.
  expect(await read()).toEqual([null, count, ['move-freely']]);
});

describe('counts', () => {
  const { id: programId, sessions } = programs.get('strong-foundations');
  const regular = sessions.filter(({ type }) => type === 'REGULAR').map(({ id }) => id);
  const bonus = sessions.find(({ type }) => type === 'BONUS')?.id ?? '';
  // The first session is the one told and taken back in most rows. The others complete the program
  // without it.
  const [first, ...others] = regular;
  // Gives an array, to be spread into a row, while the helpers below give a single mutation each.
  const mark = (...ids: string[]) => ids.map(id => `markSessionAsDone(isDone: true, sessionId: "${id}")`);
  const takeBack = (id: string) => `markSessionAsDone(isDone: false, sessionId: "${id}")`;
  const tell = (id: string) => `createUserDoneSessionActivity(sessionId: "${id}")`;
  const tellEnd = `createUserFinishedProgramActivity(programId: "${programId}")`;
  const restart = `resetProgramDoneSessions(programId: "${programId}")`;
  // Marks all regular sessions but tells only one, so a full run adds one done session and one
  // end: [1, 1].
  const finish = [...mark(...regular), tell(first), tellEnd];

  // Each row has its mutations in order, then the expected numbers of done sessions and finished
  // programs. In the row about a session from before a new start, the first tell counts one. The
  // restart forgets the mark but keeps that record, and the second mark is never told, so taking
  // it back removes nothing: [1, 0].
  it.each([
    ['what two devices tell once', [...finish, tell(first), tellEnd], [1, 1]],
    ['each time that a program is done', [...finish, restart, ...finish], [2, 2]],
    ['nothing without its marks', [tell(first), ...mark(...others), tellEnd], [0, 0]],
    ['an end with its last mark, whether it is told or not', mark(...regular), [0, 1]],
    ['an end again after a mark was taken back', [...mark(...regular), takeBack(first), ...mark(first)], [0, 1]],
    ['no session, and no end, that is taken back today', [...finish, takeBack(first)], [0, 0]],
    ['an end although a bonus is taken back', [...finish, ...mark(bonus), tell(bonus), takeBack(bonus)], [1, 1]],
    ['an end whatever is taken back after a new start', [...finish, restart, takeBack(others[0])], [1, 1]],
    [
      'a session from before a new start',
      [...mark(first), tell(first), restart, ...mark(first), takeBack(first)],
      [1, 0],
    ],
    ['all from before a new start', [...finish, restart, ...finish, takeBack(first)], [1, 1]],
  ])('%s', async (_, changes, counts) => {
    const backend = createBackend();
    await signUp(backend, 'ann');
    // One query can't hold the same field with different arguments unless each has its own alias,
    // such as change0 and change1. GraphQL runs the fields of a mutation one after the other,
    // which the rows rely on.
    const fields = changes.map((change, index) => `change${index}: ${change}`);
    const { errors } = await sendTo(backend, 'ann')({ query: `mutation { ${fields.join(' ')} }` });
    expect(errors).toBeUndefined();
    // Read straight from the database, as these are the records kept and not the marks. Without a
    // user both lengths are undefined and the comparison fails.
    const { doneSessions, finishedPrograms } = backend.database.users.get('ann') ?? {};
    expect([doneSessions?.length, finishedPrograms?.length]).toEqual(counts);
  });
});

it('recommends what to do next, until it is joined or refused', async () => {
  const backend = createBackend();
  await signUp(backend, 'ann');
  const send = sendTo(backend, 'ann');
  const USER = `{ user {
    recommendedSubsequentProgramsSourceProgram { id }
    recommendedSubsequentPrograms(limit: 10, offset: 0) { program { id intensity { localized } } }
  } }`;
  type Next = { program: { id: string; intensity: { localized: string } } };
  // The alias lets both mutations on recommendations share one answer type.
  const ask = async (field: string) => {
    const { data } = await send<{ answer: { user: { recommendedSubsequentPrograms: Next[] } } }>({
      query: `mutation { answer: ${field} ${USER} }`,
    });
    return data?.answer.user;
  };
  const after = (feel: string) =>
    ask(`generateRecommendedSubsequentPrograms(input: {
      previousProgramId: "strong-foundations", previousProgramIntensityFeel: ${feel}
    })`);
  const firstIntensity = async (feel: string) =>
    (await after(feel))?.recommendedSubsequentPrograms[0].program.intensity.localized;

  // HARD looks one step gentler than the previous program, FINE at the same intensity and EASY one
  // step harder. Each call replaces the choice of the one before, so they run in turn.
  expect([await firstIntensity('HARD'), await firstIntensity('FINE'), await firstIntensity('EASY')]).toEqual([
    'Gentle',
    'Moderate',
    'Intense',
  ]);

  const [{ program: best }] = (await after('FINE'))?.recommendedSubsequentPrograms ?? [];
  // Without a status the enrollment is confirmed, which takes the program out of the next choice.
  await send({ query: `mutation { enrollToProgram(isEnrolled: true, programId: "${best.id}") }` });
  expect(await after('FINE')).toMatchObject({
    recommendedSubsequentProgramsSourceProgram: { id: 'strong-foundations' },
    recommendedSubsequentPrograms: expect.not.arrayContaining([{ program: expect.objectContaining({ id: best.id }) }]),
  });
  expect(await ask('deleteAllRecommendedSubsequentPrograms')).toEqual({
    recommendedSubsequentProgramsSourceProgram: null,
    recommendedSubsequentPrograms: [],
  });
});
