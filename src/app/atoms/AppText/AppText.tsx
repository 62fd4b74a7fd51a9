import Animated from 'react-native-reanimated';
import styled from 'styled-components/native';

/** Every text of the app. A style gives it one of the theme's `fonts` and a colour for the surface that it sits on. */
export const AppText = styled.Text`
  ${({ theme }) => theme.fonts.body_M.css}
  color: ${({ theme }) => theme.colors.text.overPage};
`;

/** The same text, whose style may hold animated values. */
export const AnimatedAppText = Animated.createAnimatedComponent(AppText);
