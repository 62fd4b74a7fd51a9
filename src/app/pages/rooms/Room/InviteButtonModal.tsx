import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { PlusIcon } from '~/app/atoms/icons/interfaceIcons';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { useInviteButtonModal } from '~/features/rooms/invitations/useInviteButtonModal';
import type { RoomStream } from '~/features/rooms/StreamContext';
import { useIsStillOpen } from '~/navigation/useIsStillOpen';
import { os } from '~/platform/os';
import { share } from '~/platform/share';
import { InvitationModal } from './InvitationModal';

type InviteButtonModalProps = Pick<RoomStream, 'roomId' | 'videoId' | 'publicInviteToken' | 'onInviteSent'>;

/** Fills the card that stands in for the missing others. */
export function InviteButtonModal({ onInviteSent, ...room }: InviteButtonModalProps) {
  const { i18n } = useLingui();
  const { backgroundColor, textColor } = useTheme().buttonsColors.primary;
  const env = useEnvironmentContext();
  const { isModalVisible, showModal, hideModal, loadingInfoForModal, generatePublicLink, ...dialog } =
    useInviteButtonModal({ ...room, env });

  const isStillOpen = useIsStillOpen(isModalVisible);
  const [onShare, isSharing] = useLoadingCallback(async () => {
    try {
      const link = await generatePublicLink();
      if (!link || !isStillOpen()) return;
      const title = i18n._('Invitation to a QRN video-training');
      const { isShared, isCopied } = await share.open({ title, [os === 'android' ? 'message' : 'url']: link });
      if (!isShared) return;
      hideModal();
      toast.showSuccess(isCopied ? i18n._('The link is in your clipboard') : i18n._('Link has been shared'));
      void onInviteSent();
    } catch (error) {
      handleError({ record: { error, context: 'Sharing visio invite' } });
    }
  });

  return (
    <>
      <Area disabled={loadingInfoForModal} accessibilityLabel={i18n._('Invite a friend')} onPress={showModal}>
        <Disc $color={backgroundColor}>
          <PlusIcon color={textColor} />
        </Disc>
        <Label>{i18n._('Invite a friend')}</Label>
      </Area>
      <InvitationModal
        {...dialog}
        isModalVisible={isModalVisible}
        hideModal={hideModal}
        isSharing={isSharing}
        onShare={onShare}
      />
    </>
  );
}

const Area = styled(AppPressable)`
  flex: 1;
  align-self: stretch;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Disc = styled.View<{ $color: string }>`
  align-items: center;
  justify-content: center;
  width: 40px;
  height: 40px;
  border-radius: 20px;
  background-color: ${({ $color }) => $color};
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  text-align: center;
`;
