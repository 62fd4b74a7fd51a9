/*
 * Declares the query behind a file's page and the mutation that records a download. The query adds
 * the link and the meal plan to the catalogue's shared fragment.
 */
import { graphql, type ResultOf } from '~/core/graphql';
import { DownloadableFileAssetFragment } from '~/features/catalogue/documents';
import { ComplementaryContentFragment } from '~/features/catalogue/presentation/documents';

/**
 * `$includeAppFields` isn't used in the query's own text but by what it spreads; a fragment can't
 * declare variables, so the query has to.
 */
export const GET_DOWNLOADABLE_FILE_ASSET_BY_ID = graphql(
  `query getDownloadableFileAsset($id: ID!, $includeAppFields: Boolean!) {
    downloadableFileAsset(id: $id) {
      id
      ...DownloadableFileAsset
      downloadUrl
      mealPlanComplementaryContent { id ...ComplementaryContent }
    }
  }`,
  [DownloadableFileAssetFragment, ComplementaryContentFragment],
);

export type FileAsset = NonNullable<ResultOf<typeof GET_DOWNLOADABLE_FILE_ASSET_BY_ID>['downloadableFileAsset']>;

export const CREATE_USER_DOWNLOADED_FILE_ASSET_ACTIVITY = graphql(`
  mutation createUserDownloadedFileAssetActivity($input: CreateUserDownloadedFileAssetActivityInput!) {
    createUserDownloadedFileAssetActivity(input: $input) { success }
  }
`);
