import { ActivityIndicator } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { Page } from '~/app/atoms/Page/Page';

export function Loading() {
  return (
    <Centered>
      <ActivityIndicator testID="activity-indicator" color={useTheme().colors.deprecated_actionColor} />
    </Centered>
  );
}

const Centered = styled(Page)`
  align-items: center;
  justify-content: center;
`;
