import { i18n } from '~/core/translations/i18n';

export const describeInvitation = (senderFirstName?: string) => ({
  title: i18n._('Invitation to a QRN video-training'),
  message: i18n._('{formattedSenderFirstName} wants to invite you', {
    formattedSenderFirstName: senderFirstName || i18n._('A user'),
  }),
});
