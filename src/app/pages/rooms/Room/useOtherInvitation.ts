import { useEffect, useEffectEvent } from 'react';
import { i18n } from '~/core/translations/i18n';
import type { ScreenProps } from '~/navigation/routes';
import { showAlert } from '~/platform/alert';
import { describeInvitation } from './describeInvitation';

export type Room = ScreenProps<'Room'>['route']['params'];

type Options = ScreenProps<'Room'> & {
  /** The one that is open. */
  room: Room;
  /** Whether the user has ever connected to it. */
  hasCalled: boolean;
  openRoom: (room: Room) => void;
};

/** A link can lead to another room while one is open. The call there goes on until the user accepts the new one. */
export function useOtherInvitation({ navigation, route, room, hasCalled, openRoom }: Options) {
  const answer = useEffectEvent((linked: Room) => {
    if (linked.id === room.id) return;
    if (!hasCalled || String(linked.initiator) !== 'false') return openRoom(linked);
    showAlert({
      ...describeInvitation(linked.senderFirstName),
      buttons: [
        { text: i18n._('Decline'), style: 'cancel', onPress: () => navigation.replaceParams(room) },
        // Without a word on who began the room it is joined at once.
        { text: i18n._('Accept'), onPress: () => navigation.replaceParams({ ...linked, initiator: undefined }) },
      ],
    });
  });
  useEffect(() => answer(route.params), [route.params]);
}
