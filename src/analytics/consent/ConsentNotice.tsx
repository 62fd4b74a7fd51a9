import { useState, useSyncExternalStore } from 'react';
import Animated, { FadeIn } from 'react-native-reanimated';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';
import { ToggleButton } from '~/app/atoms/ToggleButton/ToggleButton';
import { i18n } from '~/core/translations/i18n';
import { consentPlatform, consentScreen } from '~/platform/consentPlatform';
import type { ConsentScreen } from '~/platform/consentPlatform/types';
import { createUserChoices, getConsentVendors } from './consentChoices';

/**
 * Asks for the user's consent whenever the consent platform wants it asked: at the first start, above the boot view,
 * and from the account page. It only closes with an answer. Refusing must be as easy as accepting: same button, one press.
 */
export function ConsentNotice() {
  const screen = useSyncExternalStore(consentScreen.subscribe, consentScreen.get);
  const insets = useSafeAreaInsets();
  if (!screen) return null;
  // It goes at once: while a dialog fades out, iOS opens no other, and the splash screen may be next.
  return (
    <ModalWindow aria-label={i18n._('Your data, your choice')} animationType="none" statusBarTranslucent>
      <Backdrop entering={FadeIn} $insets={insets}>
        <Notice key={screen} screen={screen} />
      </Backdrop>
    </ModalWindow>
  );
}

function Notice({ screen }: { screen: ConsentScreen }) {
  const [isChoosing, setIsChoosing] = useState(screen === 'preferences');
  const [chosen, setChosen] = useState(consentScreen.getAcceptedVendors);
  const vendors = getConsentVendors();

  const accept = (ids: string[]) => void consentPlatform.setUserStatus(createUserChoices(ids));
  const toggle = (id: string) =>
    setChosen(current => (current.includes(id) ? current.filter(other => other !== id) : [...current, id]));

  return (
    <Dialog>
      <Content>
        <Title role="heading">{i18n._('Your data, your choice')}</Title>
        <Body>
          {i18n._(
            'Some partners help us to improve the app and to keep you informed. They receive nothing unless you accept, and you can change your mind at any time in your account.',
          )}
        </Body>
        {isChoosing &&
          vendors.map(vendor => (
            <Vendor
              key={vendor.id}
              name={vendor.name}
              description={vendor.description}
              isAccepted={chosen.includes(vendor.id)}
              onToggle={() => toggle(vendor.id)}
            />
          ))}
      </Content>
      <Answers>
        <Answer label={i18n._('Accept all')} onPress={() => accept(vendors.map(({ id }) => id))} />
        <Answer label={i18n._('Refuse all')} onPress={() => accept([])} />
        {isChoosing ? (
          <Answer label={i18n._('Save my choices')} onPress={() => accept(chosen)} />
        ) : (
          <Answer label={i18n._('Choose')} onPress={() => setIsChoosing(true)} />
        )}
      </Answers>
    </Dialog>
  );
}

type VendorProps = { name: string; description: string; isAccepted: boolean; onToggle: () => void };

const Vendor = ({ name, description, isAccepted, onToggle }: VendorProps) => (
  <VendorRow>
    <VendorTexts>
      <VendorName>{name}</VendorName>
      <Description>{description}</Description>
    </VendorTexts>
    <ToggleButton accessibilityLabel={name} accessibilityHint={description} isToggled={isAccepted} onPress={onToggle} />
  </VendorRow>
);

const Answer = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <AnswerButton onPress={onPress}>
    <AnswerLabel>{label}</AnswerLabel>
  </AnswerButton>
);

const Backdrop = styled(Animated.View)<{ $insets: EdgeInsets }>`
  flex: 1;
  align-items: center;
  justify-content: center;
  padding: ${({ theme, $insets }) => theme.margins.x4 + $insets.top}px ${({ theme }) => theme.margins.x4}px
    ${({ theme, $insets }) => theme.margins.x4 + $insets.bottom}px;
  background-color: ${({ theme }) => theme.colors.background.components.BottomSheetBackdrop};
`;

const Dialog = styled.View`
  flex-shrink: 1;
  width: 100%;
  max-width: 480px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.modal};
`;

const Content = styled.ScrollView.attrs(({ theme }) => ({
  contentContainerStyle: { gap: theme.margins.x4, padding: theme.margins.x6 },
}))`
  flex-grow: 0;
  flex-shrink: 1;
`;

const Body = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Title = styled(Body)`
  ${({ theme }) => theme.fonts.title_L.css}
`;

const VendorRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const VendorTexts = styled.View`
  flex: 1;
`;

const VendorName = styled(Body)`
  ${({ theme }) => theme.fonts.title_S.css}
`;

const Description = styled(Body)`
  ${({ theme }) => theme.fonts.body_S.css}
`;

/** The line shows on small phones that there is more above it. */
const Answers = styled.View`
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x6}px;
  border-top-width: 1px;
  border-top-color: ${({ theme }) => theme.colors.background.separatorOverModal};
`;

/** In the colours of the text, which are readable in every theme: those of the main button are not. */
const AnswerButton = styled(AppPressable)`
  align-items: center;
  justify-content: center;
  min-height: ${({ theme }) => theme.margins.x12}px;
  border-radius: 999px;
  background-color: ${({ theme }) => theme.colors.text.modal};
`;

const AnswerLabel = styled(AppText)`
  ${({ theme }) => theme.fonts.button_M.css}
  color: ${({ theme }) => theme.colors.background.modal};
`;
