import styled from 'styled-components/native';
import { ErrorText } from '~/app/atoms/ErrorText/ErrorText';

/** What concerns a form as a whole. */
export const GlobalErrorText = styled(ErrorText)`
  ${({ theme }) => theme.fonts.title_M.css}
`;
