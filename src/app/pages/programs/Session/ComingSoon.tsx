import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

/** Stands in place of a session's content before there is any. */
export const ComingSoon = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;
