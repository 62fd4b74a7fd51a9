import { BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql, type ResultOf } from '~/core/graphql';
import { CategoryNameFragment } from '~/features/catalogue/presentation/documents';

const ArticleListFragment = graphql(
  `fragment ArticleList on ArticleList {
    id
    name { id ...BaseTranslation }
    articles { id title { id ...BaseTranslation } }
  }`,
  [BaseTranslationFragment],
);

export type ListedArticle = FragmentOf<typeof ArticleListFragment>['articles'][number];

const GET_ARTICLE_LIST_BY_ID = graphql(
  `query ArticleListById($id: String!) {
    articleList(id: $id) { id ...ArticleList }
  }`,
  [ArticleListFragment],
);

const GET_ARTICLE_LIST_AND_CATEGORY_BY_ID = graphql(
  `query ArticleListAndCategoryById($id: String!, $categoryId: ID!) {
    articleList(id: $id) { id ...ArticleList }
    category(input: { id: $categoryId }) { id ...CategoryName }
  }`,
  [ArticleListFragment, CategoryNameFragment],
);

export const articleListQueries = {
  query: GET_ARTICLE_LIST_BY_ID,
  queryWithCategory: GET_ARTICLE_LIST_AND_CATEGORY_BY_ID,
  getContent: ({ articleList }: ResultOf<typeof GET_ARTICLE_LIST_BY_ID>) => articleList,
};
