import { View, type ViewProps } from 'react-native';

/**
 * One of several pages side by side. Keyboards and screen readers reach only the current one. It always has a native view:
 * one that came and went with the turns would move the page's content, which loses a scroll that has just begun.
 */
export function PageBox({ isCurrent, ...props }: ViewProps & { isCurrent: boolean }) {
  return <View collapsable={false} {...props} {...(!isCurrent && { 'aria-hidden': true, inert: true })} />;
}
