/*
 * Holds the mutation that records one video as seen, optionally with its date.
 */
import { graphql } from '~/core/graphql';

export const LOG_SEEN_VIDEO_ACTIVITY = graphql(`
  mutation logSeenVideoActivity($videoId: String!, $date: DateTime) {
    createUserSeenVideoActivity(videoId: $videoId, date: $date)
  }
`);
