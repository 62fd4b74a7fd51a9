import styled from 'styled-components/native';

/** Points down at the day of today. */
export const TodayTriangle = styled.View`
  align-self: center;
  width: 0;
  height: 0;
  border: 6px solid transparent;
  border-top-width: 8px;
  border-bottom-width: 0;
  border-top-color: ${({ theme }) => theme.colors.background.indicator};
`;
