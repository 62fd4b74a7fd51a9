import styled from 'styled-components/native';

/** Taller than anyone can pull. */
const HEIGHT = 1000;

/** The colour above a page's content, which shows while the content is pulled down. */
export const TopBounce = styled.View<{ $color: string }>`
  position: absolute;
  top: -${HEIGHT}px;
  left: 0;
  right: 0;
  height: ${HEIGHT}px;
  background-color: ${({ $color }) => $color};
`;
