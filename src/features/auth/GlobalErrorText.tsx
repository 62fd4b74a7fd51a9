import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

/** What concerns a form as a whole. */
export const GlobalErrorText = styled(AppText).attrs({
  accessibilityRole: 'alert',
  accessibilityLiveRegion: 'polite',
})`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.error};
`;
