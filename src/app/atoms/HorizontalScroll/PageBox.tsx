import { View, type ViewProps } from 'react-native';

/** One of several pages side by side. Keyboards and screen readers reach only the current one. */
export function PageBox({ isCurrent, ...props }: ViewProps & { isCurrent: boolean }) {
  return <View {...props} {...(!isCurrent && { 'aria-hidden': true, inert: true })} />;
}
