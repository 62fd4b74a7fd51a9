import { useLingui } from '@lingui/react';
import { useNavigation } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { LeftArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import { WithHeaderAnimatedSvg } from '~/app/atoms/PageWithHeader/WithHeaderAnimatedSvg';
import { useCanGoBack } from './useCanGoBack';

type HeaderNavigationButtonProps = {
  /** Replaces going back, and shows the button even where there is nowhere to go back to. */
  overriddenGoBack?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function HeaderNavigationButton({ overriddenGoBack, style }: HeaderNavigationButtonProps) {
  const { i18n } = useLingui();
  const navigation = useNavigation();
  const canGoBack = useCanGoBack();

  if (!canGoBack && !overriddenGoBack) return <Placeholder style={style} />;
  return (
    <BackButton
      variant="secondary"
      accessibilityLabel={i18n._('Back')}
      onPress={() => (overriddenGoBack ? overriddenGoBack() : navigation.goBack())}
      style={style}
    >
      {({ color }) => <HeaderLeftArrow size={16} color={color} />}
    </BackButton>
  );
}

const HeaderLeftArrow = WithHeaderAnimatedSvg(LeftArrowIcon);

/** The arrow's tip stands left of its middle. */
const BackButton = styled(IconButton)`
  padding-right: 10px;
`;

const Placeholder = styled.View`
  width: 16px;
  height: 16px;
  margin-right: ${({ theme }) => theme.margins.x9}px;
`;
