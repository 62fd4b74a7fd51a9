/*
 * Shows the possible sources as two columns of buttons, with a skip button in the header, and
 * leaves once the form says so. The hook holds the answer and decides when to leave; the page
 * supplies navigateToPostSignUp, which decides where to go. Choosing a source sends it through the
 * hook and marks its button as loading, while skipping goes straight to the exit. The page stays
 * in its loading state until there are sources to draw.
 */
import { useLingui } from '@lingui/react';
import { useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ChoiceButton } from '~/app/atoms/ChoiceButton/ChoiceButton';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { SkipButton } from '~/app/atoms/SkipButton/SkipButton';
import { useBottomTabNavigatorInitialTab } from '~/navigation/firstScreen/useBottomTabNavigatorInitialTab';
import type { ScreenProps } from '~/navigation/routes';
import picture from './discoverySources.webp';
import { useUserDiscoverySourceForm } from './useUserDiscoverySourceForm';

/** Asks how the user came to know the app. */
export function UserDiscoverySourceFormPage({ navigation }: ScreenProps<'UserDiscoverySourceForm'>) {
  const { i18n } = useLingui();
  // Each button takes half of what the side paddings and the gap between two columns leave. With a
  // width of 390 and a margin of 16 that is (390 - 3 * 16) / 2 = 171, and 2 * 171 + 3 * 16 fills
  // the 390 again.
  const { width } = useWindowDimensions();
  const { colors, margins } = useTheme();
  const { initialRouteName } = useBottomTabNavigatorInitialTab();
  const form = useUserDiscoverySourceForm({
    navigateToPostSignUp() {
      // The user may have gone back while the answer was on its way.
      if (!navigation.isFocused()) return;
      // Opened above another screen, the form uncovers that one. As the lowest screen it is
      // replaced instead, so that going back can't return to it.
      if (navigation.canGoBack()) navigation.goBack();
      else navigation.replace('BottomTabNavigator', { initialRouteName });
    },
  });

  return (
    <PageWithHeader
      withQRNLOGO
      withHeaderBottomShadow
      headerLeftNode={<HeaderNavigationButton />}
      headerRightNode={<SkipButton color={colors.text.overHeader} onPress={form.onPressSkip} />}
      loading={form.loading}
    >
      <RefreshView refetch={form.refetch} hasError={false} contentContainerStyle={{ padding: margins.x4 }}>
        <Picture source={picture} />
        <Question accessibilityRole="header">{i18n._('How did you know us?')}</Question>
        <Sources>
          {form.availableDiscoverySources?.map(({ id, displayName }) => (
            <ChoiceButton
              key={id}
              variant="overPage"
              isSelected={id === form.selectedId}
              loading={id === form.selectedId && form.isSubmitting}
              onSelect={() => form.onSelectSource(id)}
              style={{ width: (width - 3 * margins.x4) / 2 }}
            >
              {displayName.localized ?? ''}
            </ChoiceButton>
          ))}
        </Sources>
      </RefreshView>
    </PageWithHeader>
  );
}

const Picture = styled(AppImage)`
  width: 100%;
  aspect-ratio: 1.4291666666666667;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Question = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
  margin: ${({ theme }) => theme.margins.x6}px 0;
  text-align: center;
`;

const Sources = styled.View`
  flex-direction: row;
  flex-wrap: wrap;
  gap: ${({ theme }) => theme.margins.x4}px;
`;
