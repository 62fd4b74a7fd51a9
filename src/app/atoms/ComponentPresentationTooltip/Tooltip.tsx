import { useLingui } from '@lingui/react';
import type { RefObject } from 'react';
import type { View } from 'react-native';
import styled, { type DefaultTheme, useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { withAlpha } from '~/app/atoms/color/withAlpha';
import { CrossIcon } from '~/app/atoms/icons/interfaceIcons';
import { OutsidePressable } from '~/app/atoms/Modal/Dimmer';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';
import { useModalIOSVisibleWorkaround } from '~/app/atoms/Modal/useModalIOSVisibleWorkaround';
import type { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedState } from '~/core/persistence/usePersistedState';
import { type AnchorPlace, useAnchorPlace } from './useAnchorPlace';

type Placement = 'top' | 'bottom';

export type TooltipProps = {
  anchor: RefObject<View | null>;
  /** Under this key the device remembers that the user has closed the tooltip. */
  persistedToolTipKey: AsyncStorageKey;
  tipMessage: string;
  tipDescription?: string;
  placement?: Placement;
  /** Scrolls the page, so that the component can be seen. */
  scrollToPosition?: (y: number) => void;
};

export function Tooltip({
  anchor,
  persistedToolTipKey,
  tipMessage,
  tipDescription,
  placement = 'top',
  scrollToPosition,
}: TooltipProps) {
  const { i18n } = useLingui();
  const { colors, hitSlops } = useTheme();
  const [isClosed, setIsClosed, { isPersistedValueLoading }] = usePersistedState(persistedToolTipKey, false);
  const isWanted = useModalIOSVisibleWorkaround(!isPersistedValueLoading && !isClosed);
  const place = useAnchorPlace({ anchor, isWanted, scrollToPosition });
  const close = () => void setIsClosed(true);

  if (!place) return null;
  return (
    <ModalWindow onRequestClose={close}>
      <Backdrop hole={place} onPress={close} />
      <Area $placement={placement} $anchor={place}>
        <Bubble>
          <Row>
            <Message numberOfLines={2}>{tipMessage}</Message>
            <CloseButton
              accessibilityLabel={i18n._('Close')}
              testID="atom.tooltip.close_button"
              hitSlop={hitSlops.s1}
              onPress={close}
            >
              <CrossIcon color={colors.deprecated_mono01} />
            </CloseButton>
          </Row>
          {!!tipDescription && <Description numberOfLines={3}>{tipDescription}</Description>}
        </Bubble>
      </Area>
    </ModalWindow>
  );
}

/** Veils all but the presented component, which is as round as a button and can be seen but not pressed. */
const Backdrop = ({ hole, onPress }: { hole: AnchorPlace; onPress: () => void }) => (
  <OutsidePressable onPress={onPress}>
    <Veil style={{ height: hole.y }} />
    <HoleRow style={{ height: hole.height }}>
      <Veil style={{ width: hole.x }} />
      <Hole style={{ width: hole.width }}>
        <Corners $height={hole.height} />
      </Hole>
      <Veil style={{ flex: 1 }} />
    </HoleRow>
    <Veil style={{ flex: 1 }} />
  </OutsidePressable>
);

const getVeilColor = ({ theme }: { theme: DefaultTheme }) => withAlpha(theme.colors.deprecated_mono01, 0.8);

const Veil = styled.View`
  background-color: ${getVeilColor};
`;

/** Keeps its presses from the pressable around it. */
const Hole = styled(AppPressable).attrs({
  accessible: false,
  accessibilityRole: 'none',
  tabIndex: -1,
  activeOpacity: 1,
})`
  overflow: hidden;
  cursor: auto;
`;

/** A thick frame that lies outside of the hole but for its corners. */
const Corners = styled.View<{ $height: number }>`
  position: absolute;
  inset: ${({ $height }) => -$height}px;
  border: ${({ $height }) => $height}px solid ${getVeilColor};
  border-radius: ${({ $height }) => 1.5 * $height}px;
`;

const HoleRow = styled.View`
  flex-direction: row;
`;

/** The space above or below the presented component. */
const Area = styled.View.attrs({ pointerEvents: 'box-none' })<{ $placement: Placement; $anchor: AnchorPlace }>`
  position: absolute;
  left: 0;
  right: 0;
  align-items: center;
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x4}px;
  ${({ $placement, $anchor }) =>
    $placement === 'top'
      ? `top: 0; height: ${$anchor.y}px; justify-content: flex-end;`
      : `top: ${$anchor.y + $anchor.height}px;`}
`;

const Bubble = styled.View`
  max-width: 100%;
  padding: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.deprecated_x5}px;
  background-color: ${({ theme }) => theme.colors.deprecated_actionColor};
`;

const Row = styled.View`
  flex-direction: row;
  justify-content: space-between;
`;

const Message = styled(AppText)`
  flex-shrink: 1;
  font-size: ${({ theme }) => theme.fontSizes.s3}px;
  font-weight: ${({ theme }) => theme.fontWeights.bold};
  line-height: ${({ theme }) => theme.margins.x6}px;
  color: ${({ theme }) => theme.colors.deprecated_mono01};
`;

const Description = styled(AppText)`
  flex-shrink: 1;
  line-height: ${({ theme }) => theme.margins.x6}px;
  color: ${({ theme }) => theme.colors.deprecated_mono01};
`;

const CloseButton = styled(AppPressable)`
  align-items: flex-end;
  width: 24px;
  height: 24px;
  margin: ${({ theme }) => `${theme.margins.x1}px 0 0 ${theme.margins.x4}px`};
`;
