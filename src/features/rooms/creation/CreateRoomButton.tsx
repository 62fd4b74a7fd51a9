/*
 * Shows a button that opens a dialog, and from there creates a room on the server and navigates to
 * it. The button only shows the dialog; the mutation starts when the dialog calls onCreateRoom.
 * Its loading state goes back to the dialog, which stays visible until the room exists.
 */
import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ACTION_LIST_ICON_SIZE } from '~/app/atoms/ActionList/actionButtonWidth';
import { VideoCameraIcon } from '~/app/atoms/icons/callIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useChange } from '~/core/client/useChange';
import { graphql } from '~/core/graphql';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { navigate } from '~/navigation/navigate';
import { useIsStillOpen } from '~/navigation/useIsStillOpen';
import { CreateRoomModal } from './CreateRoomModal';

export const CREATE_ROOM = graphql(`
  mutation createRoom($withPublicInviteToken: Boolean) {
    createRoom(withPublicInviteToken: $withPublicInviteToken) { id expirationDate publicInviteToken }
  }
`);

/** Opens a room in which others can watch the video, too. */
export function CreateRoomButton({ videoId }: { videoId: string }) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { isModalVisible, showModal, hideModal } = useModal();
  const isStillOpen = useIsStillOpen(isModalVisible);
  const [createRoom] = useChange(CREATE_ROOM);

  const [onCreateRoom, isLoading] = useLoadingCallback(async () => {
    // No public token is asked for here. useInviteButtonModal obtains one through its own mutation
    // when an invitation is made without it.
    const { data } = await createRoom({ withPublicInviteToken: false });
    // Checked after the wait: whoever closed the dialog meanwhile isn't taken to the room, though
    // the server may have created it. Without data there is no id to go to.
    if (!data || !isStillOpen()) return;
    const { id, publicInviteToken } = data.createRoom;
    void analytics.logCreateRoom();
    hideModal();
    // initiator is set, and useMySocket opens by itself only when that value is undefined. A token
    // that is null or empty adds no key to the parameters at all.
    navigate('Room', { id, videoId, initiator: true, ...(publicInviteToken && { publicInviteToken }) });
  });

  return (
    <>
      <ActionIconButtonWithLabel
        variant="secondary"
        label={i18n._('Visio')}
        textColor={colors.text.overPage}
        onPress={() => {
          void analytics.logShowCreateRoomModal();
          showModal();
        }}
      >
        {({ color }) => <VideoCameraIcon size={ACTION_LIST_ICON_SIZE} color={color} />}
      </ActionIconButtonWithLabel>
      <CreateRoomModal
        isModalVisible={isModalVisible}
        hideModal={hideModal}
        onCreateRoom={onCreateRoom}
        loading={isLoading}
      />
    </>
  );
}
