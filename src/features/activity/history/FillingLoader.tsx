import styled from 'styled-components/native';
import { Loader } from '~/app/atoms/Loader/Loader';

/** In place of a whole list. */
export const FillingLoader = styled(Loader).attrs({ size: 'large' })`
  flex: 1;
`;
