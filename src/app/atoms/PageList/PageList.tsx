import { Children, type Ref } from 'react';
import { type FlatList, type FlatListProps, ScrollView, type ScrollViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { StickyHolder } from '~/app/atoms/PageScrollView/StickyHolder';
import { TopBounce } from '~/app/atoms/PageScrollView/TopBounce';
import { type PageScrollProps, ScrollOffsetProvider, usePageScroll } from '~/app/atoms/PageScrollView/usePageScroll';

type TopBounceProps = {
  /** Shows above the content while it is pulled down. */
  topBounceBackgroundColor?: string;
};

type PageListProps<Item> = Omit<
  FlatListProps<Item>,
  keyof PageScrollProps | 'CellRendererComponent' | 'renderScrollComponent' | 'horizontal'
> &
  PageScrollProps &
  TopBounceProps & { ref?: Ref<FlatList<Item>> };

/** `PageScrollView` for long lists. What `stickyHeaderIndices` names stays in sight, as in a `StickyHolder`. */
export function PageList<Item>(props: PageListProps<Item>) {
  const { scrollOffset, scrollProps } = usePageScroll(props);
  return (
    <ScrollOffsetProvider value={scrollOffset}>
      <Animated.FlatList
        renderScrollComponent={renderScrollView}
        // Android would take away a header that has moved with the page: it goes by where the header stood at first.
        removeClippedSubviews={props.stickyHeaderIndices && false}
        {...scrollProps}
      />
    </ScrollOffsetProvider>
  );
}

const renderScrollView = (props: ScrollViewProps) => <ListScrollView {...props} />;

/** The toolkit's own sticky headers know neither a floating header nor, in a browser, how to hide. */
const ListScrollView = ({
  stickyHeaderIndices,
  stickyHeaderHiddenOnScroll,
  topBounceBackgroundColor,
  children,
  ...props
}: ScrollViewProps & TopBounceProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView {...props}>
    {topBounceBackgroundColor && <TopBounce $color={topBounceBackgroundColor} />}
    {Children.map(children, (child, index) =>
      stickyHeaderIndices?.includes(index) ? (
        <StickyHolder hidesOnScroll={stickyHeaderHiddenOnScroll}>{child}</StickyHolder>
      ) : (
        child
      ),
    )}
  </ScrollView>
);
