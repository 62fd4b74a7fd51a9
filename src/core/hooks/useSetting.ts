/*
 * Reads one named server setting through Apollo's cache and hands it out with the state of the
 * request.
 */
import { useQuery } from '@apollo/client/react';
import { BaseImageFragment } from '~/core/fragments';
import { graphql, type ResultOf, type VariablesOf } from '~/core/graphql';
import type { SettingName } from '~/core/schemaEnums';

export const GET_SETTING_BY_NAME = graphql(
  `
    query settingByName($name: String!) {
      settingByName(name: $name) {
        id
        image { id ...BaseImage }
        textValue
        integerValue
      }
    }
  `,
  [BaseImageFragment],
);

type Options = Omit<
  useQuery.Base.Options<ResultOf<typeof GET_SETTING_BY_NAME>, VariablesOf<typeof GET_SETTING_BY_NAME>>,
  'variables'
>;

/** A value that the team can change on the server. */
export function useSetting(name: SettingName, options?: Options) {
  // The options are spread last, so a caller can replace `nextFetchPolicy`; `variables` is left
  // out of their type.
  const { data, error, loading, refetch } = useQuery(GET_SETTING_BY_NAME, {
    variables: { name },
    nextFetchPolicy: 'cache-first',
    ...options,
  });
  // A null answer and one not yet there both become undefined; `loading` and `error` tell them
  // apart.
  return { setting: data?.settingByName ?? undefined, error, loading, refetch };
}
