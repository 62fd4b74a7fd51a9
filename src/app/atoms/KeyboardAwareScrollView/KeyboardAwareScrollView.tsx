import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, type ScrollViewProps, TextInput, View } from 'react-native';
import { useScrollIndicatorStyle } from '~/app/atoms/PageScrollView/useScrollIndicatorStyle';

/** Px between the field in use and the keyboard: room for the field's error. */
const FIELD_MARGIN = 32;

/** A form's scroll view: what is being typed stays in sight above the keyboard, and buttons need one press only. */
export function KeyboardAwareScrollView({ children, ...props }: Omit<ScrollViewProps, 'onScroll'>) {
  const { scrollIndicatorStyle } = useScrollIndicatorStyle();
  const frame = useRef<View>(null);
  const scrollView = useRef<ScrollView>(null);
  const scrolled = useRef(0);
  const keyboardTop = useRef(Number.POSITIVE_INFINITY);
  const [coveredHeight, setCoveredHeight] = useState(0);

  const reveal = useCallback(() => {
    if (keyboardTop.current === Number.POSITIVE_INFINITY) return;
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) => {
      const hiddenHeight = y + height + FIELD_MARGIN - keyboardTop.current;
      if (hiddenHeight > 0) scrollView.current?.scrollTo({ y: scrolled.current + hiddenHeight });
    });
  }, []);

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
        keyboardTop.current = endCoordinates.screenY;
        frame.current?.measureInWindow((_x, y, _width, height) => {
          // Nothing where the system has made the window smaller.
          setCoveredHeight(Math.max(0, y + height - endCoordinates.screenY));
          requestAnimationFrame(reveal);
        });
      }),
      Keyboard.addListener('keyboardDidHide', () => {
        keyboardTop.current = Number.POSITIVE_INFINITY;
        setCoveredHeight(0);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [reveal]);

  return (
    <View ref={frame} style={{ flex: 1 }} onFocus={() => requestAnimationFrame(reveal)}>
      <ScrollView
        ref={scrollView}
        keyboardShouldPersistTaps="handled"
        contentInsetAdjustmentBehavior="never"
        indicatorStyle={scrollIndicatorStyle}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          scrolled.current = nativeEvent.contentOffset.y;
        }}
        {...props}
      >
        {children}
        <View style={{ height: coveredHeight }} />
      </ScrollView>
    </View>
  );
}
