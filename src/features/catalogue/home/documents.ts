import { graphql } from '~/core/graphql';
import { AppContentInCategoryFragment } from '../documents';

/** Further contents of the category at the top of a home page. */
export const GET_APP_PAGE_CATEGORY_CONTENTS = graphql(
  `query getAppPageCategoryContents($input: CategoryInput!, $limit: Float!, $offset: Float!) {
    category(input: $input) {
      id
      contents(limit: $limit, offset: $offset) { id ...AppContentInCategory }
    }
  }`,
  [AppContentInCategoryFragment],
);
