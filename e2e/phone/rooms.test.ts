import { generateRoomPublicDynamicLink } from '../../src/features/rooms/invitations/roomLinks';
import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

it.each<Os>(['android', 'ios'])(
  'opens an invitation to a room over a dialog on %s, and leaves it on a refusal',
  async os => {
    const phone = await openPhoneSignedIn(os);
    await phone.open('player/page/TRAINING/category/content/VIDEO-warm-up');
    await phone.press('Download');
    await phone.see('Download video');
    const invitation = { roomId: 'somewhere', videoId: 'warm-up', publicInviteToken: 'token', senderFirstName: 'Bob' };
    await phone.openLink(generateRoomPublicDynamicLink(invitation, phone));
    await phone.see('Bob wants to invite you to a Halvora video-training');
    for (const label of ['Decline', 'Profile', 'My account']) await phone.press(label);
  },
);
