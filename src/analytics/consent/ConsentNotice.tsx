import { useState, useSyncExternalStore } from 'react';
import { Modal, Switch } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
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
  if (!screen) return null;
  // It goes at once: while a dialog fades out, iOS opens no other, and the splash screen may be next.
  return (
    <Modal visible transparent statusBarTranslucent>
      <Backdrop entering={FadeIn}>
        <Notice key={screen} screen={screen} />
      </Backdrop>
    </Modal>
  );
}

function Notice({ screen }: { screen: ConsentScreen }) {
  const [isChoosing, setIsChoosing] = useState(screen === 'preferences');
  const [chosen, setChosen] = useState<string[]>([]);
  const vendors = getConsentVendors();

  const accept = (ids: string[]) => void consentPlatform.setUserStatus(createUserChoices(ids));
  const toggle = (id: string) =>
    setChosen(current => (current.includes(id) ? current.filter(other => other !== id) : [...current, id]));

  return (
    <Dialog role="dialog" aria-modal aria-label={i18n._('Your data, your choice')}>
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

/** The browser's switch would otherwise show a colour of its own while it is on. */
const browserColors = (activeThumbColor: string) => ({ activeThumbColor });

type VendorProps = { name: string; description: string; isAccepted: boolean; onToggle: () => void };

function Vendor({ name, description, isAccepted, onToggle }: VendorProps) {
  const { colors } = useTheme();
  const thumbColor = colors.text.overMedia;
  return (
    <VendorRow>
      <VendorTexts>
        <VendorName>{name}</VendorName>
        <Description>{description}</Description>
      </VendorTexts>
      <Switch
        value={isAccepted}
        onValueChange={onToggle}
        aria-label={name}
        accessibilityHint={description}
        trackColor={{ true: colors.background.success, false: colors.text.modalDisabled }}
        thumbColor={thumbColor}
        {...browserColors(thumbColor)}
      />
    </VendorRow>
  );
}

function Answer({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <AnswerButton role="button" onPress={onPress}>
      <AnswerLabel>{label}</AnswerLabel>
    </AnswerButton>
  );
}

const Backdrop = styled(Animated.View)`
  flex: 1;
  align-items: center;
  justify-content: center;
  padding: ${({ theme }) => theme.margins.x4}px;
  background-color: ${({ theme }) => theme.colors.background.components.BottomSheetBackdrop};
`;

const Dialog = styled.View`
  width: 100%;
  max-width: 480px;
  max-height: 90%;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.modal};
`;

const Content = styled.ScrollView.attrs(({ theme }) => ({
  contentContainerStyle: { gap: theme.margins.x4, padding: theme.margins.x6 },
}))`
  flex-grow: 0;
  flex-shrink: 1;
`;

const Title = styled.Text`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Body = styled.Text`
  ${({ theme }) => theme.fonts.body_M.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;

const VendorRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const VendorTexts = styled.View`
  flex: 1;
`;

const VendorName = styled.Text`
  ${({ theme }) => theme.fonts.title_S.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Description = styled.Text`
  ${({ theme }) => theme.fonts.body_S.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Answers = styled.View`
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x6}px;
`;

const AnswerButton = styled.Pressable`
  min-height: ${({ theme }) => theme.margins.x12}px;
  align-items: center;
  justify-content: center;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.text.modal};
`;

const AnswerLabel = styled.Text`
  ${({ theme }) => theme.fonts.button_M.css}
  color: ${({ theme }) => theme.colors.background.modal};
`;
