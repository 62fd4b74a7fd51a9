import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { useIsPageInFront } from '~/app/atoms/Modal/useIsPageInFront';
import { Tooltip, type TooltipProps } from './Tooltip';

type ComponentPresentationTooltipProps = Omit<TooltipProps, 'anchor'> & {
  /** The presented component. */
  children: ReactNode;
  disabled?: boolean;
};

/** Presents a component to the user, until they close the tooltip for good. */
export function ComponentPresentationTooltip({ children, disabled, ...tooltip }: ComponentPresentationTooltipProps) {
  const anchor = useRef<View>(null);
  const isPageInFront = useIsPageInFront();
  return (
    // Android would else leave out a view that draws nothing, and it could not be measured.
    <View ref={anchor} collapsable={false}>
      {children}
      {isPageInFront && !disabled && <Tooltip {...tooltip} anchor={anchor} />}
    </View>
  );
}
