import { graphql } from '~/core/graphql';

export const MARK_SESSION_DONE = graphql(`
  mutation markSessionAsDone($isDone: Boolean!, $sessionId: String!) {
    markSessionAsDone(isDone: $isDone, sessionId: $sessionId)
  }
`);

export const GET_SESSION_MARK = graphql(`query sessionMark($id: ID!) { session(id: $id) { id isDone } }`);

/** Only written into the cache. */
export const DONE_SESSION_FRAGMENT = graphql(`
  fragment DoneSession on Session { __typename id isDone }
`);

export const MARK_CONTENT_DONE = graphql(`
  mutation markContentAsDone($isDone: Boolean!, $contentId: String!) {
    markContentAsDone(isDone: $isDone, contentId: $contentId)
  }
`);

/** Only written into the cache. */
export const DONE_CONTENT_FRAGMENT = graphql(`
  fragment DoneContent on Content { __typename id isDone }
`);

export const LOG_DONE_SESSION_ACTIVITY = graphql(`
  mutation logDoneSessionActivity($moduleName: String, $sessionId: String!) {
    createUserDoneSessionActivity(moduleName: $moduleName, sessionId: $sessionId)
  }
`);

export const LOG_FINISHED_PROGRAM_ACTIVITY = graphql(`
  mutation logFinishedProgramActivity($moduleName: String, $programId: String!) {
    createUserFinishedProgramActivity(moduleName: $moduleName, programId: $programId)
  }
`);
