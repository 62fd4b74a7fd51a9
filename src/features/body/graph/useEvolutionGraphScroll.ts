import { useCallback, useLayoutEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useStateForKey } from '~/core/hooks/useStateForKey';
import type { BodyPartMeasurementToDisplay } from '../getBodyPartMeasurements';

/** Tells which point, counted from the newest, is in the middle of the row, and brings others there. */
export function useEvolutionGraphScroll(points: BodyPartMeasurementToDisplay[], pxBetweenDots: number) {
  const scrollViewRef = useRef<ScrollView>(null);
  const newest = points.length - 1;
  const [centralPointIndex, setCentralPointIndex] = useStateForKey(points.length, 0);

  const scrollToEnd = useCallback(() => scrollViewRef.current?.scrollToEnd({ animated: false }), []);
  // Before it is drawn: otherwise the oldest points flash by.
  // biome-ignore lint/correctness/useExhaustiveDependencies: both change the row's width
  useLayoutEffect(scrollToEnd, [newest, pxBetweenDots]);

  function scrollHandler({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const index = newest - Math.round(nativeEvent.contentOffset.x / pxBetweenDots);
    const nearest = Math.min(Math.max(index, 0), newest);
    if (nearest !== centralPointIndex) setCentralPointIndex(points.length, nearest);
  }

  const latest = useRef({ points, pxBetweenDots });
  useLayoutEffect(() => {
    latest.current = { points, pxBetweenDots };
  });
  const onEvolutionGraphCalendarDateChange = useCallback((calendarDate: string) => {
    const { points: current, pxBetweenDots: distance } = latest.current;
    const index = current.findIndex(({ measurementDate }) => measurementDate === calendarDate);
    scrollViewRef.current?.scrollTo({ x: (current.length - 1 - index) * distance });
  }, []);

  return { scrollViewRef, scrollHandler, scrollToEnd, centralPointIndex, onEvolutionGraphCalendarDateChange };
}
