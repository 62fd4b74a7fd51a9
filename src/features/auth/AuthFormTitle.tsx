import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

export const AuthFormTitle = styled(AppText).attrs({ accessibilityRole: 'header' })`
  ${({ theme }) => theme.fonts.title_XXL.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.overPage};
`;
