/*
 * Loads the recommendations, keeps those the app can show, and fetches a placeholder picture only
 * if the list turns out empty.
 */
import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { useSetting } from '~/core/hooks/useSetting';
import { SettingName } from '~/core/schemaEnums';
import { GET_MY_RECOMMENDATIONS } from './documents';
import { isRecommendationHandled } from './isRecommendationHandled';

/** The programs that fit the user's answers, and the picture that stands where there are none. */
export function useMyRecommendations({ withPlaceholder }: { withPlaceholder: boolean }) {
  const { data, loading, error, refetch } = useQuery(GET_MY_RECOMMENDATIONS);
  const recommendations = data?.me?.recommendations;
  const myRecommendations = useMemo(() => recommendations?.filter(isRecommendationHandled), [recommendations]);
  // Before data arrives, or after a failure without data, the length is undefined, which is not 0,
  // so the setting is skipped. Only a loaded list of length 0 lets the request through.
  const { setting, loading: isSettingLoading } = useSetting(SettingName.HomeMyRecommendationsImage, {
    skip: !withPlaceholder || loading || myRecommendations?.length !== 0,
  });
  return {
    myRecommendations,
    isLoading: loading || isSettingLoading,
    placeholderImageUrl: setting?.image?.url,
    error,
    refetch,
  };
}

export type MyRecommendation = NonNullable<ReturnType<typeof useMyRecommendations>['myRecommendations']>[number];
