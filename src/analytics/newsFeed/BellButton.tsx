/*
 * Shows a bell button whose animated icon is driven by a number: `play` is 0 at rest, and rises to
 * start a ring. The icon calls `onFinish` after a ring, which decides whether another follows.
 */
import { useLingui } from '@lingui/react';
import { useEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { AnimatedBell, BellIcon } from '~/app/atoms/icons/bellIcons';

const DELAY_MS = 200;

type BellButtonProps = { style?: StyleProp<ViewStyle>; onPress: () => void; hasBadge: boolean; isFilled?: boolean };

/** A bell that rings when there is something new: twice the first time, then once. */
export function BellButton({ hasBadge, isFilled, ...props }: BellButtonProps) {
  const { i18n } = useLingui();
  const { play, onFinish } = useRinging(hasBadge);
  return (
    <IconButton variant="secondary" accessibilityLabel={i18n._('Latest news')} {...props}>
      {icon =>
        hasBadge ? <AnimatedBell {...icon} play={play} onFinish={onFinish} /> : <BellIcon {...icon} filled={isFilled} />
      }
    </IconButton>
  );
}

function useRinging(hasBadge: boolean) {
  const [play, setPlay] = useState(0);
  // Counts across badges for as long as the button is mounted. The first finish finds 1 and asks
  // for a second ring; later ones find 2 or more and do not.
  const playCounter = useRef(1);

  useEffect(() => {
    if (!hasBadge) return;
    const timer = setTimeout(() => setPlay(1), DELAY_MS);
    return () => {
      clearTimeout(timer);
      // Back to 0, so that the next badge changes `play` to 1 again.
      setPlay(0);
    };
  }, [hasBadge]);

  function onFinish() {
    if (playCounter.current < 2) setPlay(play + 1);
    playCounter.current += 1;
  }

  return { play, onFinish };
}
