import styled from 'styled-components/native';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';

/** The left slot of content pages. */
export const HeaderLeftButtons = () => (
  <Row>
    <HeaderNavigationButton />
  </Row>
);

const Row = styled.View`
  flex-direction: row;
  align-items: center;
`;
