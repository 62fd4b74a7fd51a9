import styled from 'styled-components/native';
import { Loader } from '~/app/atoms/Loader/Loader';

/** Covers the page that it stands on, header included, and takes every press. Alerts show above it. */
export const FullscreenLoader = () => (
  <Cover accessibilityViewIsModal aria-busy testID="fullscreen-loader">
    <Loader size="large" />
  </Cover>
);

const Cover = styled.View`
  position: absolute;
  inset: 0;
  z-index: 10;
  align-items: center;
  justify-content: center;
  background-color: ${({ theme }) => theme.colors.background.page};
`;
