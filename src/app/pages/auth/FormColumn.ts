import styled from 'styled-components/native';

/** What a page for signing in or up consists of, as wide as a phone on larger screens. */
export const FormColumn = styled.View`
  align-self: center;
  width: 100%;
  max-width: 500px;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
`;
