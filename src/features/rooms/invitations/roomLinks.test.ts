/*
 * Builds one invitation with awkward characters and checks the whole link: its parameters in
 * order, and how the inner address is encoded.
 */
import { generateRoomPublicDynamicLink } from './roomLinks';

const env = {
  WEB_URL: 'https://web.example',
  FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN: 'link.example',
  ANDROID_APP_ID: 'com.example.android',
  IOS_APP_ID: 'com.example.ios',
  IOS_APP_STORE_ID: '123',
};

it('invites with a link that names the room for phones and for the web', () => {
  const link = generateRoomPublicDynamicLink(
    { roomId: 'r1', publicInviteToken: 'a+b', senderFirstName: "Zoé d'Arc", videoId: 'v1' },
    { env },
  );
  // The plus must become %2B, since a query reader takes a bare one for a space.
  const query = 'initiator=false&publicInviteToken=a%2Bb&senderFirstName=Zo%C3%A9%20d%27Arc&videoId=v1';
  expect([...new URL(link).searchParams]).toEqual([
    ['link', `https://link.example/room/r1?${query}`],
    ['apn', 'com.example.android'],
    ['amv', '300050'],
    ['ibi', 'com.example.ios'],
    ['isi', '123'],
    ['imv', '3.0.50'],
    ['ofl', `https://web.example/room/r1?${query}`],
  ]);
  expect(link).toMatch(/^https:\/\/link\.example\/\?link=https%3A%2F%2Flink\.example%2Froom%2Fr1%3Finitiator%3Dfalse/);
  // searchParams has decoded one layer above, so the raw text is checked here: the apostrophe is
  // %27 in the inner address, and its percent sign becomes %25 in the outer one.
  expect(link).toContain('d%2527Arc');
});
