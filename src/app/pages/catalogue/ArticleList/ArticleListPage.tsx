import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { Banner } from '~/app/atoms/Banner/Banner';
import { Card } from '~/app/atoms/Card/Card';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { useHeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { useContentWithCategory } from '~/features/catalogue/presentation/useContentWithCategory';
import type { ScreenProps } from '~/navigation/routes';
import { ArticleItem } from './ArticleItem';
import { articleListQueries } from './documents';

/** Articles to read one after the other, under the picture of the card that opened them. */
export function ArticleListPage({ route: { params } }: ScreenProps<'ArticleList'>) {
  const { categoryId, pageContext, thumbnailUrl } = params;
  const { content: articleList, categoryName, ...query } = useContentWithCategory(articleListQueries, params);
  const names = { categoryName, articleListName: articleList?.name.localized ?? '' };
  useLogVisit({
    logVisit: () => analytics.logArticleListVisit(names),
    logLeave: ({ timeSpentOnPage }) => analytics.logArticleListLeave({ ...names, timeSpentOnPage }),
    subject: names.articleListName,
  });

  const { onScroll, scrollAnimatedValue } = useAnimatedScroll();
  const hasBanner = !!thumbnailUrl && !!articleList;
  const headerAnimation = useHeaderAnimation({
    scrollAnimatedValue,
    isHeaderScrollAnimated: hasBanner,
    isHeaderAnimatedBanner: hasBanner,
  });

  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderLeftButtons />}
      customTitle={names.articleListName}
      withQRNLOGO={!names.articleListName}
      headerAnimation={headerAnimation}
      loading={!articleList && !query.hasFailed}
    >
      <RefreshView refetch={query.refetch} hasError={query.hasFailed} onScroll={onScroll}>
        {thumbnailUrl && <Banner thumbnailUrl={thumbnailUrl} />}
        <Articles>
          {articleList?.articles.map((article, index, { length }) => (
            <ArticleItem
              key={article.id}
              article={article}
              index={index}
              isLast={index === length - 1}
              categoryId={categoryId}
              pageContext={pageContext}
            />
          ))}
        </Articles>
      </RefreshView>
    </PageWithHeader>
  );
}

const Articles = styled(Card)`
  margin: ${({ theme }) => theme.margins.x4}px;
`;
