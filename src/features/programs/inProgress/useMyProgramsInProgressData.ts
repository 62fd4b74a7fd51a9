import { NetworkStatus } from '@apollo/client';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { useSetting } from '~/core/hooks/useSetting';
import { SettingName } from '~/core/schemaEnums';
import { GET_ENROLLED_PROGRAMS } from '../progressDocuments';

/** The programs that the user follows, and the picture that stands where there are none. */
export function useMyProgramsInProgressData({ limit = 4, skip = false } = {}) {
  const { data, loading, networkStatus, ...query } = usePaginatedQuery(GET_ENROLLED_PROGRAMS, {
    variables,
    pagination: { limit, getDataCount: ({ me }) => me?.enrolledPrograms.length ?? 0 },
    skip,
  });
  const myProgramsInProgress = data?.me?.enrolledPrograms;
  const isEmpty = !skip && !loading && myProgramsInProgress?.length === 0;
  const { setting, loading: isSettingLoading } = useSetting(SettingName.HomeMyEnrolledProgramsImage, {
    skip: !isEmpty,
  });
  return {
    ...query,
    myProgramsInProgress,
    isLoading: loading || isSettingLoading,
    isRefetching: networkStatus === NetworkStatus.refetch,
    placeholderImageUrl: setting?.image?.url,
  };
}

/** Paging belongs to them, so they stay the same. */
const variables = { includeEnrolledUserCount: false };
