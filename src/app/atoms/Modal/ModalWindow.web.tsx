import { type MouseEvent, useEffect, useState } from 'react';
import { Modal } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { fadeOutCopy } from './fadeOutCopy';
import type { ModalWindowProps } from './ModalWindowProps';
import { useIsPageInFront } from './useIsPageInFront';

/**
 * The toolkit's dialog, mounted only while it shows: so the one opened last lies on top. It fades by itself, since the
 * toolkit lets a dialog have the focus and hear Escape only after its own animation.
 */
export function ModalWindow({
  visible = true,
  staysOverOtherPages = false,
  animationType = 'fade',
  onShow,
  children,
  ...props
}: ModalWindowProps) {
  const isPageInFront = useIsPageInFront(visible);
  if (!visible || !(isPageInFront || staysOverOtherPages)) return null;
  return (
    <Modal transparent {...props} onShow={event => onceItFadesIn(() => onShow?.(event))}>
      <Content isAnimated={animationType !== 'none'}>{children}</Content>
    </Modal>
  );
}

/** The animation is set up in the next frame and begins in the one after. Until then a field is hidden: it takes no focus. */
const onceItFadesIn = (callback: () => void) => requestAnimationFrame(() => requestAnimationFrame(callback));

type ContentProps = Pick<ModalWindowProps, 'children'> & { isAnimated: boolean };

function Content({ isAnimated, children }: ContentProps) {
  useFocusReturn();
  return (
    // A click would go on to what holds the dialog, such as the card that has opened it.
    // biome-ignore lint/a11y: it is pressed by nobody
    <div ref={isAnimated ? takeFocusThenFadeOut : takeFocus} tabIndex={-1} style={style} onClick={stop}>
      <Animated.View style={{ flex: 1 }} entering={isAnimated ? FadeIn.duration(200) : undefined}>
        {children}
      </Animated.View>
    </div>
  );
}

const style = { display: 'flex', flex: 1, outline: 'none' };

const stop = (event: MouseEvent) => event.stopPropagation();

/** Unless a field in it has taken it already. */
function takeFocus(dialog: HTMLElement | null) {
  if (!dialog?.contains(document.activeElement)) dialog?.focus();
}

function takeFocusThenFadeOut(dialog: HTMLElement | null) {
  takeFocus(dialog);
  const window = dialog?.closest<HTMLElement>('[aria-modal]');
  return () => window && fadeOutCopy(window);
}

/** Gives the focus back to what has opened the dialog. */
function useFocusReturn() {
  const [opener] = useState(() => document.activeElement);
  useEffect(
    () => () => {
      if (opener instanceof HTMLElement) opener.focus();
    },
    [opener],
  );
}
