import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Banner } from '~/app/atoms/Banner/Banner';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { HTMLText } from '~/app/atoms/HTMLText/HTMLText';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { useContentWithCategory } from '~/features/catalogue/presentation/useContentWithCategory';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import type { ScreenProps } from '~/navigation/routes';
import { type Article, articleQueries } from './documents';

export function ArticlePage({ route: { params } }: ScreenProps<'Article'>) {
  const { content: article, categoryName, ...query } = useContentWithCategory(articleQueries, params);
  const names = { categoryName, articleName: article?.title.localized ?? '' };
  useLogVisit({
    logVisit: () => analytics.logArticleVisit(names),
    logLeave: ({ timeSpentOnPage }) => analytics.logArticleLeave({ ...names, timeSpentOnPage }),
    subject: names.articleName,
  });

  return (
    <PageWithHeader
      navigationTabRef={params.pageContext}
      headerLeftNode={<HeaderLeftButtons />}
      withQRNLOGO
      withHeaderBottomShadow
    >
      <RefreshView refetch={query.refetch} hasError={query.hasFailed}>
        {article && <ArticleContent article={article} />}
      </RefreshView>
    </PageWithHeader>
  );
}

function ArticleContent({ article: { presentationImage, title, subtitle, body } }: { article: Article }) {
  const pictureUrl = presentationImage?.appDetailUrl || presentationImage?.url;
  return (
    <>
      {pictureUrl && <Picture thumbnailUrl={pictureUrl} />}
      <Texts>
        <Title accessibilityRole="header">{title.localized}</Title>
        {!!subtitle?.localized && <Subtitle>{subtitle.localized}</Subtitle>}
        <Spacer verticalUnit={4} />
        <HTMLText onPressLink={checkAndOpenUrl}>{body.localized}</HTMLText>
      </Texts>
    </>
  );
}

/** No white text lies over it: its place waits in the colour of other pictures. */
const Picture = styled(Banner)`
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

const Texts = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x8}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  margin-top: 16px;
`;

const Subtitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_S.css}
`;
