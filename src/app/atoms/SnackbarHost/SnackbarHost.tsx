import { useEffect, useEffectEvent, useId, useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import { TopLayer } from '~/app/atoms/TopLayer/TopLayer';
import { createRequestQueue } from '~/platform/createRequestQueue';
import { LONG_DURATION, type SnackbarRequest, snackbarRequests } from '~/platform/snackbar';

const SLIDE = { duration: 200 };
const SHORTEST_DURATION = 1000;
/** A swipe up or down of so many px, or px per second, closes the bar. */
const SWIPE_LENGTH = 24;
const SWIPE_SPEED = 500;

/** The hosts in open dialogs, the topmost last. */
const dialogHosts = createRequestQueue<string>();

/**
 * Shows the app's short messages, one after the other: below the page's header, where they cover neither the main
 * button nor the tabs, and no keyboard covers them. Android's dialogs are windows that lie above all that the app draws,
 * so each has a host of its own, and the topmost shows the message.
 */
export function SnackbarHost({ isInDialog = false }: { isInDialog?: boolean }) {
  const id = useId();
  const [request, ...waiting] = useSyncExternalStore(
    snackbarRequests.subscribe,
    snackbarRequests.get,
    snackbarRequests.get,
  );
  const topmostDialog = useSyncExternalStore(dialogHosts.subscribe, dialogHosts.get, dialogHosts.get).at(-1);

  useEffect(() => {
    if (!isInDialog) return;
    dialogHosts.add(id);
    return () => dialogHosts.remove(id);
  }, [isInDialog, id]);

  const place = request?.shouldForceDisplayOnMainView ? undefined : topmostDialog;
  return (
    request &&
    place === (isInDialog ? id : undefined) && (
      <TopLayer>
        <Snackbar request={request} waiting={waiting} />
      </TopLayer>
    )
  );
}

/** When each message came up. It keeps its time when a dialog opens or closes meanwhile. */
const shownSince = new WeakMap<SnackbarRequest, number>();

/** One that stays long gives way to the next after the usual time, a success to an error as soon as it has been seen. */
function getTime({ kind, duration }: SnackbarRequest, waiting: SnackbarRequest[]) {
  if (kind === 'success' && waiting.some(other => other.kind === 'error')) return SHORTEST_DURATION;
  return waiting.length > 0 ? Math.min(duration, LONG_DURATION) : duration;
}

function Snackbar({ request, waiting }: { request: SnackbarRequest; waiting: SnackbarRequest[] }) {
  const { icon, text, textColor, backgroundColor, numberOfLines, action } = request;
  const { top } = useSafeAreaInsets();
  /** 0 in place, 1 out of sight. */
  const hidden = useSharedValue(shownSince.has(request) ? 0 : 1);
  const drag = useSharedValue(0);

  const remove = () => snackbarRequests.remove(request);
  const hide = useEffectEvent(() => {
    hidden.value = withTiming(1, SLIDE, () => scheduleOnRN(remove));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each request slides in anew
  useEffect(() => {
    if (!shownSince.has(request)) {
      shownSince.set(request, Date.now());
      AccessibilityInfo.announceForAccessibility(text);
    }
    drag.value = 0;
    hidden.value = withTiming(0, SLIDE);
  }, [request]);

  const time = getTime(request, waiting);
  useEffect(() => {
    const timeout = setTimeout(() => hide(), (shownSince.get(request) ?? Date.now()) + time - Date.now());
    return () => clearTimeout(timeout);
  }, [request, time]);

  const swipe = Gesture.Pan()
    .onUpdate(({ translationY }) => {
      drag.value = translationY;
    })
    .onEnd(({ translationY, velocityY }) => {
      if (Math.abs(translationY) > SWIPE_LENGTH || Math.abs(velocityY) > SWIPE_SPEED) {
        hidden.value = withTiming(1, SLIDE, () => scheduleOnRN(remove));
      } else drag.value = withTiming(0, SLIDE);
    });

  const animatedStyle = useAnimatedStyle(() => ({
    opacity: 1 - hidden.value,
    transform: [{ translateY: drag.value }, { translateY: `${-hidden.value * 100}%` }],
  }));

  return (
    <GestureDetector gesture={swipe}>
      <Bar accessibilityRole="alert" style={animatedStyle} $topInset={top} $color={backgroundColor}>
        {!!icon && <Icon $color={textColor}>{icon}</Icon>}
        <Message numberOfLines={numberOfLines} $color={textColor}>
          {text}
        </Message>
        {action && (
          <Action
            key={text}
            onPress={() => {
              remove();
              action.onPress();
            }}
          >
            <ActionText $color={action.textColor}>{action.text}</ActionText>
          </Action>
        )}
      </Bar>
    </GestureDetector>
  );
}

const Bar = styled(Animated.View)<{ $topInset: number; $color: string }>`
  position: absolute;
  top: ${({ theme, $topInset }) => $topInset + theme.margins.x16}px;
  align-self: center;
  flex-direction: row;
  align-items: center;
  width: 92%;
  max-width: 560px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ $color }) => $color};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

/** Stands beside the first line, and the text's other lines begin below its first word. */
const Icon = styled(AppText)<{ $color: string }>`
  align-self: flex-start;
  margin: ${({ theme }) => `${theme.margins.x3}px 0 0 ${theme.margins.x4}px`};
  color: ${({ $color }) => $color};
`;

const Message = styled(AppText)<{ $color: string }>`
  flex: 1;
  margin: ${({ theme }) => theme.margins.x3}px ${({ theme }) => theme.margins.x4}px;
  color: ${({ $color }) => $color};
`;

const Action = styled(AppPressable)`
  justify-content: center;
  min-height: ${({ theme }) => theme.margins.x11}px;
  padding-right: ${({ theme }) => theme.margins.x4}px;
`;

const ActionText = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.button_M.css}
  color: ${({ $color }) => $color};
`;
