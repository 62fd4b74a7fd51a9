/*
 * Holds what the invitation dialog shows and builds its link on demand. The user's first name is
 * loaded once the dialog is visible, and goes into the link only if the user has chosen to share
 * it. A room without a public token is made public first, so asking for a link can change the room
 * on the server.
 */
import { useQuery } from '@apollo/client/react';
import { useState } from 'react';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useChange } from '~/core/client/useChange';
import { graphql } from '~/core/graphql';
import type { Environment } from '~/platform/env';
import { generateRoomPublicDynamicLink } from './roomLinks';

export const GET_MY_INFO_FOR_INVITE_IN_ROOM = graphql(`
  query myInfoForInviteInRoom { me { id firstName } }
`);

export const MAKE_ROOM_PUBLIC = graphql(`
  mutation makeRoomPublic($roomId: ID!) { makeRoomPublic(roomId: $roomId) { id publicInviteToken } }
`);

type Options = { roomId: string; publicInviteToken?: string; videoId: string; env: Environment };

/** The invitation dialog's state, and the link that it shares. */
export function useInviteButtonModal({ roomId, publicInviteToken, videoId, env }: Options) {
  const { isModalVisible, showModal, hideModal } = useModal();
  const [shouldShareFirstName, setShouldShareFirstName] = useState(false);
  // Skipped while the dialog is hidden. Partial data is accepted, so myFirstName can be undefined
  // even when data is there.
  const { data, loading } = useQuery(GET_MY_INFO_FOR_INVITE_IN_ROOM, {
    skip: !isModalVisible,
    fetchPolicy: 'cache-first',
    returnPartialData: true,
  });
  const myFirstName = data?.me?.firstName ?? undefined;
  const [makeRoomPublic] = useChange(MAKE_ROOM_PUBLIC);

  /** Nothing when the room can't be opened to others: the user has been told. */
  async function generatePublicLink() {
    if (!videoId) throw new Error('An invitation needs a videoId');
    // A token that was passed in saves the mutation. The new one isn't stored here, so without the
    // parameter each call runs the mutation again.
    const token = publicInviteToken ?? (await makeRoomPublic({ roomId })).data?.makeRoomPublic.publicInviteToken;
    if (!token) return undefined;
    const senderFirstName = shouldShareFirstName ? myFirstName : undefined;
    return generateRoomPublicDynamicLink({ roomId, publicInviteToken: token, senderFirstName, videoId }, { env });
  }

  return {
    isModalVisible,
    showModal,
    hideModal,
    loadingInfoForModal: loading,
    myFirstName,
    shouldShareFirstName,
    toggleShouldShareFirstName: () => setShouldShareFirstName(!shouldShareFirstName),
    generatePublicLink,
  };
}
