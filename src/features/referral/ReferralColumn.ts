import styled from 'styled-components/native';

/** The content of a page of the program: as wide as a phone on larger screens. */
export const ReferralColumn = styled.View`
  align-self: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
  max-width: 500px;
  padding: ${({ theme }) => `${theme.margins.x6}px ${theme.margins.x4}px`};
`;
