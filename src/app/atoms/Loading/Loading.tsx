import styled from 'styled-components/native';
import { Loader } from '~/app/atoms/Loader/Loader';
import { Page } from '~/app/atoms/Page/Page';

export function Loading() {
  return (
    <Centered>
      <Loader testID="activity-indicator" />
    </Centered>
  );
}

const Centered = styled(Page)`
  align-items: center;
  justify-content: center;
`;
