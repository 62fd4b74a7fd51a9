import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getAnimatedStyle, makeMutable } from 'react-native-reanimated';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { PageList } from '~/app/atoms/PageList/PageList';
import { HeaderHeightProvider } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { wait } from '~/core/utils/promises';
import { renderInKit } from '~/test/renderInKit';
import { PageScrollView } from './PageScrollView';
import { StickyHolder } from './StickyHolder';

async function scrollTo(y: number) {
  const nativeEvent = {
    contentOffset: { x: 0, y },
    contentSize: { width: 390, height: 3000 },
    layoutMeasurement: { width: 390, height: 800 },
  };
  await act(async () => {
    fireEvent.scroll(screen.getByTestId('page'), { nativeEvent });
    // A list looks for further rows after 50 ms.
    await wait(60);
  });
}

/** How far the element around a text has been moved down. */
function getShift(text: string) {
  for (let element = screen.getByText(text).parent; element; element = element.parent) {
    const style = element.props.jestAnimatedStyle && getAnimatedStyle(element);
    if (style?.transform) return style.transform[0].translateY;
  }
}

it.each<[string, { y: number; floatingHeight?: number; hidesOnScroll?: boolean }, number[], number[]]>([
  ['a bar under a banner', { y: 600, floatingHeight: 100 }, [500, 650, -80], [0, 150, 0]],
  ['a bar that hides', { y: 0, hidesOnScroll: true }, [0, 30, 200, 180, -80], [0, 0, 150, 150, 0]],
])('keeps %s in sight', async (_, { y, floatingHeight, hidesOnScroll }, offsets, shifts) => {
  renderInKit(
    <HeaderHeightProvider headerHeight={100} floatingHeight={floatingHeight}>
      <PageScrollView testID="page">
        <StickyHolder hidesOnScroll={hidesOnScroll}>
          <Text>Tabs</Text>
        </StickyHolder>
      </PageScrollView>
    </HeaderHeightProvider>,
  );
  fireEvent(screen.getByText('Tabs'), 'layout', { nativeEvent: { layout: { y, height: 50 } } });
  const seen = [];
  for (const offset of offsets) {
    await scrollTo(offset);
    seen.push(getShift('Tabs'));
  }
  expect(seen).toEqual(shifts);
});

const pageScroll = makeMutable(0);

function ListPage({ hasFooter }: { hasFooter: boolean }) {
  const { onScroll } = useAnimatedScroll(pageScroll);
  return (
    <RefreshView refetch={jest.fn()} hasError={false} withoutScrollView stickyFooter={hasFooter && <Text>Join</Text>}>
      <PageList
        testID="page"
        data={['Row']}
        renderItem={({ item }) => <Text>{item}</Text>}
        onScroll={onScroll}
        contentContainerStyle={{ padding: 24 }}
      />
    </RefreshView>
  );
}

it('lets a header follow a list, which ends above a sticky footer or the safe area', async () => {
  const { rerender } = renderInKit(<ListPage hasFooter />);
  await scrollTo(70);
  expect(pageScroll.value).toBe(70);

  const getPadding = () => screen.getByTestId('page').props.contentContainerStyle.paddingBottom;
  fireEvent(screen.getByText('Join'), 'layout', { nativeEvent: { layout: { height: 110 } } });
  expect(getPadding()).toBe(24 + 110);
  rerender(<ListPage hasFooter={false} />);
  expect(getPadding()).toBe(24 + 34);
});
