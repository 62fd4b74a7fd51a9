import { useEffect } from 'react';
import { AccessibilityInfo, Platform, type StyleProp, type TextStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

type ErrorTextProps = { children: string; style?: StyleProp<TextStyle> };

/** What is wrong in a form. Screen readers say it at once. */
export function ErrorText({ children, style }: ErrorTextProps) {
  useEffect(() => {
    // iOS has no live regions. Queued, it follows what is said of the button or key that was pressed.
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(children, { queue: true });
  }, [children]);
  return (
    <RedText accessibilityRole="alert" accessibilityLiveRegion="polite" style={style}>
      {children}
    </RedText>
  );
}

const RedText = styled(AppText)`
  text-align: center;
  color: ${({ theme }) => theme.colors.text.error};
`;
