import type { ReactNode } from 'react';

const style = {
  position: 'absolute',
  left: '50%',
  width: '100vw',
  height: '100%',
  marginLeft: '-50vw',
  backgroundColor: 'black',
} as const;

/** All of the window, also where the app is a column in its middle. */
export const Screen = ({ children }: { children: ReactNode }) => <div style={style}>{children}</div>;
