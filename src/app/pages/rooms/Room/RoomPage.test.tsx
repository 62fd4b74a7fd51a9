/*
 * Runs the room page against a real socket server on a local port, backed by the test back end.
 * `openRoom` starts that server, stores one room and fills it with members; `openInvited` opens
 * the page as an invited person sees it, and `press` taps a button once it has appeared. Clean-up
 * is queued in `ends` and run after each test. The tests cover answering an invitation, releasing
 * the camera, failed connections, missing or slow videos, sharing a link and a full room.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { io, type Socket } from 'socket.io-client';
import { wait } from '~/core/utils/promises';
import { navigate } from '~/navigation/navigate';
import { media } from '~/platform/calls';
import { env } from '~/platform/env';
import { identity } from '~/platform/identity';
import { share } from '~/platform/share';
import { openPage } from '~/test/openPage';
import type { Backend } from '../../../../../backend/createBackend';
import { makeUnsignedToken } from '../../../../../backend/graphql/identity';
import { signUp } from '../../../../../backend/testing/sendTo';
import { RoomPage } from './RoomPage';

// The player draws nothing here, so the tests see just the call and what surrounds the video.
jest.mock('~/features/video/Player/Player', () => ({ Player: () => null }));

/**
 * Filled by `openRoom` and emptied after each test.
 */
const ends: (() => void)[] = [];

/** Opens the back end's rooms to the app, with one room and so many people in it. */
async function openRoom(backend: Backend, memberCount: number, creatorId = 'bob') {
  // The rooms are attached before the server listens. Port 0 lets the system choose a free one, so
  // the address can be read only after 'listening'.
  const server = createServer();
  await backend.openRooms(server);
  await once(server.listen(0), 'listening');
  const address = server.address();
  // `address()` may also return a string or null. As `typeof null` is 'object' too, the optional
  // chaining is still needed.
  const url = `http://localhost:${typeof address === 'object' && address?.port}`;
  jest.replaceProperty(env, 'WEBSOCKETS_API_BASE_URL', url);

  const room = { id: 'room', creatorId, expirationDate: '2999-01-01T00:00:00.000Z', publicInviteToken: 'token' };
  backend.database.rooms.set(room.id, room);
  const members: Socket[] = [];
  // Members join one after another, and each join is acknowledged before the next starts. A count
  // of 4 thus puts member0 to member3 in the room before the page opens.
  for (let i = 0; i < memberCount; i++) {
    const uid = `member${i}`;
    await signUp(backend, uid);
    const member = io(`${url}/room`, { transports: ['websocket'], auth: { token: makeUnsignedToken({ uid }) } });
    await member.emitWithAck('join', { roomId: room.id, publicInviteToken: room.publicInviteToken });
    members.push(member);
  }
  // Sockets go first, then remaining connections: `close` by itself only refuses new ones and
  // would wait for those still open.
  ends.push(() => {
    for (const member of members) member.disconnect();
    server.closeAllConnections();
    server.close();
  });
}

/**
 * `initiator` is the text 'false' here, not a boolean, and it must still bring up the question to
 * the invited person.
 */
const openInvited = (memberCount = 0, videoId = 'plank', videoDelay = 0) =>
  openPage({
    name: 'Room',
    page: RoomPage,
    params: { id: 'room', videoId, initiator: 'false', publicInviteToken: 'token', senderFirstName: 'Bob' },
    below: ['BottomTabNavigator'],
    prepare: ({ backend }) => {
      backend.faults.add({ operation: 'standaloneVideoById', delayInMilliseconds: videoDelay });
      return openRoom(backend, memberCount);
    },
  });

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => {
  jest.restoreAllMocks();
  // `splice(0)` empties the list as it hands over its entries, so no server is closed twice.
  for (const end of ends.splice(0)) end();
});

it('closes on a refusal, with the camera off', async () => {
  // A spy without an implementation still calls the real `open`; it just records the promise,
  // which is awaited below to reach the stream. The camera is thus already requested before the
  // question is answered.
  const open = jest.spyOn(media, 'open');
  const { getScreens } = await openInvited();
  expect(await screen.findByText('Bob wants to invite you')).toBeVisible();
  await press('Decline');
  expect(getScreens().map(({ name }) => name)).toEqual(['BottomTabNavigator']);
  const stream = await open.mock.results[0].value;
  await waitFor(() => expect(stream.getTracks()).toMatchObject([{ readyState: 'ended' }, { readyState: 'ended' }]));
});

it('switches off a camera that was allowed only after the page had closed', async () => {
  const stream = await media.open();
  // Replaced as soon as the promise below is built, because a promise's executor runs
  // synchronously. Calling it later plays the user who grants access late.
  let allow = () => {};
  jest.spyOn(media, 'open').mockReturnValue(
    new Promise(resolve => {
      allow = () => resolve(stream);
    }),
  );
  await openInvited();
  await press('Decline');
  // By now the page has been removed, so the stream arrives with nobody to use it and both tracks
  // must end.
  await act(async () => allow());
  expect(stream.getTracks()).toMatchObject([{ readyState: 'ended' }, { readyState: 'ended' }]);
});

it.each([
  ['says that its video has gone', 'gone', 1],
  ['says nothing of a video that it never had', '', 0],
])('%s, and goes on with the call', async (_, videoId, failures) => {
  const { backend } = await openInvited(0, videoId);
  await press('Accept');
  expect(await screen.findByRole('button', { name: 'Leave the call' })).toBeVisible();
  const retry = screen.queryAllByRole('button', { name: 'Retry' });
  expect(retry).toHaveLength(failures);
  // Slows the retry down, so the next check falls while the video is being fetched again: the call
  // must stay on screen meanwhile. With an empty video id there is no button to press and the loop
  // does nothing.
  backend.faults.add({ operation: 'standaloneVideoById', delayInMilliseconds: 100 });
  for (const button of retry) await userEvent.press(button);
  expect(screen.getByRole('button', { name: 'Leave the call' })).toBeVisible();
});

it('offers to call again when the connection fails after the yes', async () => {
  await openInvited();
  // Each token request fails until `mockRestore`, so the first attempt to connect ends in an error
  // and the second can succeed.
  const getToken = jest.spyOn(identity, 'getToken').mockRejectedValue(new Error('No network'));
  await press('Accept');
  await screen.findByText(/A network error occurred/);
  await screen.findByRole('button', { name: 'Join the call' });
  getToken.mockRestore();
  await press('Join the call');
  expect(await screen.findByRole('button', { name: 'Leave the call' })).toBeVisible();
});

it('keeps the call until an invitation to another room is accepted', async () => {
  const open = jest.spyOn(media, 'open');
  const { getScreens } = await openInvited();
  await press('Accept');
  await screen.findByRole('button', { name: 'Leave the call' });

  const openInvitation = () => act(async () => navigate('Room', { id: 'other', videoId: 'plank', initiator: 'false' }));
  await openInvitation();
  await press('Decline');
  expect(getScreens().at(-1)?.params).toMatchObject({ id: 'room' });
  // The count is still 1: a declined invitation must not touch the camera of the running call.
  expect(open).toHaveBeenCalledTimes(1);

  await openInvitation();
  await press('Accept');
  // The second opening belongs to the other room, whose call starts only after the yes.
  await waitFor(() => expect(open).toHaveBeenCalledTimes(2));
  expect(await screen.findByRole('button', { name: 'Leave the call' })).toBeVisible();
});

it('shares no invitation whose dialog was closed before the link had come', async () => {
  const open = jest.spyOn(share, 'open').mockResolvedValue({ isShared: true });
  const { backend } = await openPage({
    name: 'Room',
    page: RoomPage,
    params: { id: 'room', videoId: 'plank', initiator: true },
    prepare: app => openRoom(app.backend, 0, 'ada'),
  });
  // The link takes 500 ms and the dialog is closed before that. Waiting 1000 ms makes sure that
  // the link has had time to arrive before the absence of sharing is checked.
  backend.faults.add({ operation: 'makeRoomPublic', delayInMilliseconds: 500 });
  await press('Invite a friend');
  await press('Share link');
  await press('Close');
  await act(() => wait(1000));
  expect(open).not.toHaveBeenCalled();

  // Shows that closing the dialog cancelled just that one attempt.
  await press('Invite a friend');
  await press('Share link');
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));
});

it('shows the call before its video has come', async () => {
  // The 5000 ms outlast the default wait of `findByRole`, so the button has to appear while the
  // video is still loading. Loading must not be shown as a failure either, hence no Retry.
  await openInvited(0, 'plank', 5000);
  await press('Accept');
  expect(await screen.findByRole('button', { name: 'Leave the call' })).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
});

it('says that a room is full', async () => {
  // With four members inside, the user would be the fifth.
  await openInvited(4);
  await press('Accept');
  await screen.findByText(/This room is currently full/, {}, { timeout: 20_000 });
});
