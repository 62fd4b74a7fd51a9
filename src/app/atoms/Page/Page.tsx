import styled from 'styled-components/native';

/** The full-height surface of a screen. */
export const Page = styled.View`
  flex: 1;
  background-color: ${({ theme }) => theme.colors.background.page};
`;
