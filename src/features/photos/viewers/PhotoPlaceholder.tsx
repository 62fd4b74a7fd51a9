import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { PhotoIcon } from '~/app/atoms/icons/bodyIcons';

/** Where a photo will be. */
export const PhotoPlaceholder = ({ size, style }: { size?: number; style?: StyleProp<ViewStyle> }) => (
  <Box style={style}>
    <PhotoIcon size={size} />
  </Box>
);

const Box = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;
