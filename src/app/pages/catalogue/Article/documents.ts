import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql, type ResultOf } from '~/core/graphql';
import { CategoryNameFragment } from '~/features/catalogue/presentation/documents';

const ArticleFragment = graphql(
  `fragment Article on Article {
    id
    body { id ...BaseTranslation }
    title { id ...BaseTranslation }
    subtitle { id ...BaseTranslation }
    presentationImage { id ...BaseImage appDetailUrl }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

export type Article = FragmentOf<typeof ArticleFragment>;

const GET_ARTICLE_BY_ID = graphql(
  `query GetArticleByIdApp($id: String!) {
    article(id: $id) { id ...Article }
  }`,
  [ArticleFragment],
);

const GET_ARTICLE_AND_CATEGORY_BY_ID = graphql(
  `query ArticleAndCategoryById($id: String!, $categoryId: ID!) {
    article(id: $id) { id ...Article }
    category(input: { id: $categoryId }) { id ...CategoryName }
  }`,
  [ArticleFragment, CategoryNameFragment],
);

export const articleQueries = {
  query: GET_ARTICLE_BY_ID,
  queryWithCategory: GET_ARTICLE_AND_CATEGORY_BY_ID,
  getContent: ({ article }: ResultOf<typeof GET_ARTICLE_BY_ID>) => article,
};
