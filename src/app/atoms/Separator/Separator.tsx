import styled from 'styled-components/native';

export const Separator = styled.View`
  width: 100%;
  height: 1px;
  margin-top: ${({ theme }) => theme.margins.x8}px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;
