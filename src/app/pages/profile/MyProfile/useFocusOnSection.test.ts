/*
 * Runs the hook without a list and follows one opening of the page: no scroll before the items
 * have loaded, one when they have, another when the content grows, and none after a touch.
 */
import { renderHook } from '@testing-library/react-native';
import { useFocusOnSection } from './useFocusOnSection';

it('stays with the section while those above it grow, until the user takes over', () => {
  const sections = ['ProfilePictureWithInfos', 'MyEvolutionSection'].map(key => ({ key, render: () => null }));
  const scrollToIndex = jest.fn();
  const { result, rerender } = renderHook(
    (hasLoadedViewableItems: boolean) =>
      useFocusOnSection({ hasLoadedViewableItems, sections, params: { focusOn: 'myEvolution' } }),
    { initialProps: false },
  );
  // No list is drawn that could fill the ref, so the mock is put in by hand.
  Object.assign(result.current.scrollViewRef, { current: { scrollToIndex } });
  result.current.focusProps.onContentSizeChange();
  expect(scrollToIndex).not.toHaveBeenCalled();

  rerender(true);
  // "MyEvolutionSection" is second, hence index 1.
  expect(scrollToIndex).toHaveBeenLastCalledWith({ index: 1, viewOffset: 100 });
  result.current.focusProps.onContentSizeChange();
  expect(scrollToIndex).toHaveBeenCalledTimes(2);
  result.current.focusProps.onTouchStart();
  result.current.focusProps.onContentSizeChange();
  expect(scrollToIndex).toHaveBeenCalledTimes(2);
});
