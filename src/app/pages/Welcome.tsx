import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

/** What a tab says as long as it has nothing to show. */
export const Welcome = ({ text }: { text: string }) => (
  <Centre>
    <Text>{text}</Text>
  </Centre>
);

const Centre = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
  padding: ${({ theme }) => theme.margins.x8}px;
`;

const Text = styled(AppText)`
  ${({ theme }) => theme.fonts.body_L.css}
  text-align: center;
`;
