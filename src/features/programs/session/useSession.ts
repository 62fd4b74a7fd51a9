import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { uniqTagsById } from '~/features/catalogue/tagLabels';
import { useShareLink } from '~/features/sharing/useShareLink';
import { env } from '~/platform/env';
import { GET_SESSION_AND_CATEGORY_BY_ID, GET_SESSION_BY_ID } from '../sessionDocuments';
import { getSocialSessionDescription } from './getSocialSessionDescription';

type Options = { id: string; programId: string; categoryId?: string };

/** A session with what its page shows of the program, and the category in which the program was found. */
export function useSession({ id, programId, categoryId }: Options) {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = env;
  const variables = { id, programId, FEATURE_FLAG_SWITCH_VIDEO_QUALITY };
  const alone = useQuery(GET_SESSION_BY_ID, { variables, skip: !!categoryId });
  const withCategory = useQuery(GET_SESSION_AND_CATEGORY_BY_ID, {
    variables: { ...variables, categoryId: categoryId ?? '' },
    skip: !categoryId,
  });
  const { data, loading, networkStatus, refetch } = categoryId ? withCategory : alone;
  const session = data?.session ?? undefined;
  const program = data?.program ?? undefined;

  const { shareLink, isLoadingShortLink } = useShareLink('session', {
    programId,
    programName: program?.title.localized,
    sessionId: session?.id,
    sessionName: session?.name.localized,
    socialDescription: getSocialSessionDescription(session),
    socialImage: session?.videos[0]?.video.thumbnailImage?.url,
  });

  const isMissing = !session || !program;
  return {
    session,
    program,
    categoryName: withCategory.data?.category?.displayName.localized,
    /** Of all videos. */
    tags: uniqTagsById(session?.videos.map(({ video }) => video.exerciseTags)),
    shareSessionLink: shareLink,
    isLoadingShortLink,
    loading,
    refetch,
    /**
     * Nothing is known to show. Stays true while the user tries again. A session that the device knows is trained
     * whatever the server says: a late failure must not take it away from under the user.
     */
    hasFailed: isMissing && (!loading || networkStatus === NetworkStatus.refetch),
  };
}
