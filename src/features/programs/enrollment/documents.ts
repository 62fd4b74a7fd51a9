import { graphql } from '~/core/graphql';

export const ENROLL_TO_PROGRAM = graphql(`
  mutation enrollToProgram($isEnrolled: Boolean!, $programId: String!, $status: ProgramEnrollmentStatus) {
    enrollToProgram(isEnrolled: $isEnrolled, programId: $programId, status: $status)
  }
`);

/** Only written into the cache. */
export const ENROLL_TO_PROGRAM_FRAGMENT = graphql(`
  fragment EnrollToProgram on Program { __typename id myEnrollmentStatus }
`);

/** Only read from the cache and written there. */
export const GET_PROGRAM_DONE_SESSIONS = graphql(`
  query programDoneSessions($programId: ID!) {
    program(id: $programId) { id weeks { id sessions { id type isDone } } }
  }
`);

export const RESET_PROGRAM_DONE_SESSIONS = graphql(`
  mutation resetProgramDoneSessions($programId: String!) { resetProgramDoneSessions(programId: $programId) }
`);
