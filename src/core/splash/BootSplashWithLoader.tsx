/*
 * Draws the splash: a centred logo with a spinner below it, over the whole parent. The caller
 * passes the animated style, such as an opacity to fade it.
 */
import { useState } from 'react';
import { ActivityIndicator, Image, StatusBar, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import logo from '~/assets/images/bootsplash_logo.png';
import { os } from '~/platform/os';

/** As the systems' own launch pictures have it, so that the hand-over can't be seen. */
const LOGO_WIDTH = os === 'android' ? 100 : 180;
/**
 * Keeps the proportions of 334 to 309: a width of 100 gives about 92.5, and 180 about 166.5.
 */
const LOGO_HEIGHT = (LOGO_WIDTH * 309) / 334;
/**
 * The margin is centred along with the logo, so 28 lifts the logo by 14.
 */
const LOGO_BOTTOM_MARGIN = os === 'android' ? 28 : 0;

export function BootSplashWithLoader({ style }: { style?: AnimatedStyle<ViewStyle> }) {
  const { barStyleByColor, colors } = useTheme();
  // The spinner starts only when the logo has finished loading.
  const [isLogoShown, setIsLogoShown] = useState(false);
  return (
    <Screen style={style} testID="boot_splash">
      <StatusBar animated backgroundColor={colors.background.splashscreen} barStyle={barStyleByColor.splashscreen} />
      <Logo source={logo} tintColor={colors.text.overSplashscreen} onLoadEnd={() => setIsLogoShown(true)} />
      <LoaderPlace>
        <ActivityIndicator animating={isLogoShown} size={24} color={colors.text.overSplashscreen} />
      </LoaderPlace>
    </Screen>
  );
}

const Screen = styled(Animated.View)`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
  background-color: ${({ theme }) => theme.colors.background.splashscreen};
`;

const Logo = styled(Image)`
  width: ${LOGO_WIDTH}px;
  height: ${LOGO_HEIGHT}px;
  margin-bottom: ${LOGO_BOTTOM_MARGIN}px;
`;

/**
 * Outside the flow, so it doesn't move the logo. Being centred, it lowers the spinner by half its
 * padding: on Android by 74 plus one x4 margin.
 */
const LoaderPlace = styled.View`
  position: absolute;
  padding-top: ${({ theme }) => LOGO_WIDTH + 2 * theme.margins.x4 + 48}px;
`;
