import type { ViewProps } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { Carousel } from '~/app/atoms/Carousel/Carousel';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { PressableLabel } from '~/app/atoms/PressableLabel/PressableLabel';
import { DisplayedContentType } from '~/core/schemaEnums';
import { type NavigationTabRef, navigationTabRefToPageName } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { AppPageCategory } from '../documents';
import { CarouselCategoryCard } from './CarouselCategoryCard';
import { CarouselMealPlanCard } from './CarouselMealPlanCard';
import { CarouselProgramCard } from './CarouselProgramCard';
import { useAppPagePaginatedCategoryContents } from './useAppPagePaginatedCategoryContents';
import { useCarouselConfig } from './useCarouselConfig';

type PinnedCategoryProps = {
  pinnedCategory: AppPageCategory;
  backgroundColor: string;
  sectionLabelColor: string;
  pageContext: NavigationTabRef;
  onLayout?: ViewProps['onLayout'];
};

/** The category at the top of a home page: large cards, one of them in the middle. */
export function PinnedCategory({ backgroundColor, onLayout, ...props }: PinnedCategoryProps) {
  const { pinnedCategory, sectionLabelColor, pageContext } = props;
  const { id: categoryId, displayName, displayedContentType, childrenCategories, contents } = pinnedCategory;
  const categoryName = displayName.localized;
  const hasContents =
    displayedContentType === DisplayedContentType.Program || displayedContentType === DisplayedContentType.MealPlan;
  const hasChildren = displayedContentType === DisplayedContentType.Category;
  return (
    <Section style={{ backgroundColor }} onLayout={onLayout}>
      <Title
        label={categoryName}
        labelColor={sectionLabelColor}
        onPress={() => navigate('Category', { pageContext, categoryId, categoryName })}
      />
      {hasContents && contents.length > 0 && <ContentsCarousel {...props} />}
      {hasChildren && childrenCategories.length > 0 && <ChildrenCarousel {...props} />}
    </Section>
  );
}

type CarouselProps = Omit<PinnedCategoryProps, 'backgroundColor' | 'onLayout'>;

const getList = ({ pinnedCategory, pageContext }: CarouselProps) => ({
  listType: 'category',
  listName: pinnedCategory.displayName.localized,
  pageName: navigationTabRefToPageName(pageContext),
});

function ContentsCarousel(props: CarouselProps) {
  const { pinnedCategory, sectionLabelColor } = props;
  const list = getList(props);
  const scrollX = useSharedValue(0);
  const { contents, loadMore, ...paging } = useAppPagePaginatedCategoryContents(
    pinnedCategory,
    () => void analytics.logListEndReached({ ...list, paginated: true }),
  );
  const config = useCarouselConfig({
    scrollX,
    data: contents,
    onScrollEndDrag: () => void analytics.logListScroll(list),
    renderItem({ item: content, index }) {
      const card = { index, content, categoryId: pinnedCategory.id, scrollX };
      if (content.program) return <CarouselProgramCard {...card} />;
      return content.mealPlan ? <CarouselMealPlanCard {...card} /> : null;
    },
  });
  return (
    <Carousel
      {...config}
      onEndReachedThreshold={0.7}
      onEndReached={loadMore}
      ListFooterComponent={<NextPageFooter {...paging} color={sectionLabelColor} />}
    />
  );
}

function ChildrenCarousel(props: CarouselProps) {
  const { pinnedCategory, pageContext } = props;
  const list = getList(props);
  const scrollX = useSharedValue(0);
  const config = useCarouselConfig({
    scrollX,
    data: pinnedCategory.childrenCategories,
    onScrollEndDrag: () => void analytics.logListScroll(list),
    renderItem: ({ item: content, index }) => (
      <CarouselCategoryCard index={index} content={content} pageContext={pageContext} scrollX={scrollX} />
    ),
  });
  return (
    <Carousel
      {...config}
      onEndReachedThreshold={0.7}
      onEndReached={() => void analytics.logListEndReached({ ...list, paginated: true })}
    />
  );
}

const Section = styled.View`
  padding-top: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(PressableLabel)`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
`;
