import { useLingui } from '@lingui/react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { BellIcon } from '~/app/atoms/icons/bellIcons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { keepPlainEmphasis } from '~/features/onboarding/keepPlainEmphasis';
import { PresentationSlide } from '~/features/onboarding/PresentationSlide/PresentationSlide';
import type { ScreenProps } from '~/navigation/routes';
import picture from './notifications.webp';
import { usePushNotificationsPage } from './usePushNotificationsPage';

type PushNotificationsPageProps = {
  /** Goes back when left out. */
  goToNextPage?: () => void;
  route?: ScreenProps<'PushNotifications'>['route'];
};

/** Says what notifications are good for before the system asks whether they may be shown. */
export function PushNotificationsPage({ goToNextPage, route }: PushNotificationsPageProps) {
  const { i18n } = useLingui();
  const { bottom } = useSafeAreaInsets();
  const { colors, fonts } = useTheme();
  const { activate, isActivating, postpone } = usePushNotificationsPage(goToNextPage);
  const { title, description } = route?.params ?? {};
  const backgroundColor = colors.background.components.PushNotificationsPage;
  const centred = { color: colors.text.card, textAlign: 'center' } as const;

  return (
    <PageWithHeader withQRNLOGO headerStyle={{ backgroundColor }} style={{ backgroundColor }}>
      <PresentationSlide
        isFocused
        presentationSlide={{
          title: { localized: title || i18n._('Follow-up, motivation, news') },
          description: {
            localized: description
              ? keepPlainEmphasis(description)
              : i18n._('80% of users get better results by enabling notifications'),
          },
          imageSource: picture,
        }}
        titleStyle={[fonts.title_XXL.textStyle, centred, { textTransform: 'none' }]}
        descriptionStyle={[fonts.body_L.textStyle, centred]}
      />
      <Actions $bottomInset={bottom}>
        <AppButton
          title={i18n._('I accept notifications')}
          LeftComponent={AcceptIcon}
          loading={isActivating}
          onPress={activate}
        />
        <AppLinkTouchable
          testID="push_notifications.later_button"
          text={i18n._('Later')}
          color={colors.text.overPage}
          onPress={postpone}
        />
      </Actions>
    </PageWithHeader>
  );
}

const AcceptIcon = ({ color, maxSize }: { color: string; maxSize: number }) => (
  <BellIcon color={color} size={maxSize} />
);

const Actions = styled.View<{ $bottomInset: number }>`
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ $bottomInset }) => $bottomInset}px;
`;
