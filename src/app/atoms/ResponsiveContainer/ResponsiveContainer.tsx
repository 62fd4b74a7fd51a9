import type { ReactNode } from 'react';
import styled from 'styled-components/native';
import { device } from '~/platform/device';

/** Side by side on a tablet, one below the other on a phone. */
export const ResponsiveContainer = ({
  children,
  reverseForTablet = false,
}: {
  children: ReactNode;
  reverseForTablet?: boolean;
}) => <Container $isReversed={reverseForTablet}>{children}</Container>;

const Container = styled.View<{ $isReversed: boolean }>`
  flex-direction: ${({ $isReversed }) => (device.isTablet ? ($isReversed ? 'row-reverse' : 'row') : 'column')};
`;
