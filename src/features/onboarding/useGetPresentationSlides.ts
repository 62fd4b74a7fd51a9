import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { SessionQueryParameters } from '~/navigation/links/SessionQueryParameters';
import { GET_PRESENTATION_SLIDES } from './documents';

type Options = { platform: 'APP' | 'WEB'; marketingVariant?: string; skip?: boolean };

/** The server's slides that have something to show. A variant named by the link that opened the app comes first. */
export function useGetPresentationSlides({ platform, marketingVariant, skip }: Options) {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = useEnvironmentContext();
  const { data, ...query } = useQuery(GET_PRESENTATION_SLIDES, {
    variables: {
      marketingVariant: SessionQueryParameters.getScalarString('presentationSlideVariant') ?? marketingVariant,
      includeAppFields: platform === 'APP',
      FEATURE_FLAG_SWITCH_VIDEO_QUALITY,
    },
    skip,
  });

  const presentationSlides = useMemo(
    () =>
      data?.presentationSlides
        .map(({ appVideo, webVideo, ...slide }) => ({ ...slide, video: platform === 'APP' ? appVideo : webVideo }))
        .filter(({ video, image }) => video || image),
    [data, platform],
  );
  return { ...query, presentationSlides };
}
