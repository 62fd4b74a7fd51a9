import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Page } from '~/app/atoms/Page/Page';
import { WhenFocusedStatusBar } from '~/app/atoms/WhenFocusedStatusBar/WhenFocusedStatusBar';
import { useKeyboardHeight } from '~/core/hooks/useKeyboardHeight';
import { LandingHeader } from '../Landing/LandingHeader';
import { AuthBackground } from './AuthBackground';
import { AuthModal } from './AuthModal';
import { SignIn } from './SignIn';
import { SignUp } from './SignUp';
import { useAuth } from './useAuth';

/** Where everybody without a session signs in or up. */
export function AuthPage() {
  const { modalContent, showSignUp, showSignIn, showPasswordSignIn } = useAuth();
  const { height } = useWindowDimensions();
  const isKeyboardShown = useKeyboardHeight() > 0;
  const [headerBottom, setHeaderBottom] = useState(0);
  const [cardHeight, setCardHeight] = useState(0);
  const hasRoomForHeader = !isKeyboardShown && cardHeight <= height - headerBottom;

  return (
    <Page>
      <WhenFocusedStatusBar barStyle="light-content" />
      <AuthBackground />
      <LandingHeader
        isHidden={!hasRoomForHeader}
        onLayout={({ nativeEvent: { layout } }) => setHeaderBottom(layout.y + layout.height)}
      />
      <AuthModal onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}>
        {modalContent === 'SignIn' ? (
          <SignIn onPressOther={showSignUp} onPressPasswordButton={showPasswordSignIn} />
        ) : (
          <SignUp onPressOther={showSignIn} />
        )}
      </AuthModal>
    </Page>
  );
}
