/** @jest-environment node */
import { once } from 'node:events';
import { createServer } from 'node:http';
import { io, type Socket } from 'socket.io-client';
import { createBackend } from '../createBackend';
import { makeUnsignedToken } from '../graphql/identity';
import { sendTo, signUp } from '../testing/sendTo';

/**
 * Time for the backend, which reads it anew at each call. Tests move it by hand to let rooms
 * expire without waiting.
 */
const clock = { now: Date.now() };
const backend = createBackend({ now: () => clock.now });
const server = createServer();
const sockets: Socket[] = [];
let address: string;

beforeAll(async () => {
  for (const uid of ['ann', 'bob', 'cleo', 'dan', 'eve']) await signUp(backend, uid);
  await backend.openRooms(server);
  // Port 0 lets the system pick a free one, known only once the server listens.
  await once(server.listen(0), 'listening');
  const place = server.address();
  address = `http://localhost:${typeof place === 'object' && place?.port}/room`;
});

afterEach(() => {
  // splice empties the list while handing out its sockets, so the next test starts with none.
  for (const socket of sockets.splice(0)) socket.disconnect();
});
afterAll(() => {
  server.close();
});

/** A socket that is given a token, and all that it hears. */
function open(token: string | undefined) {
  // forceNew gives each call a connection of its own; otherwise sockets to the same address could
  // share one.
  const socket = io(address, { transports: ['websocket'], forceNew: true, auth: { token } });
  const heard: unknown[][] = [];
  socket.onAny((...event) => {
    // are-you-there comes when the same user enters a room twice, and would blur what the tests
    // compare.
    if (event[0] !== 'are-you-there') heard.push(event);
  });
  sockets.push(socket);
  return { socket, heard };
}

async function enter(uid: string, room: unknown) {
  const { socket, heard } = open(makeUnsignedToken({ uid, expiresAt: clock.now + 60_000 }));
  // Without this answer the server would take the socket for a lost device when the same user
  // enters the room again.
  socket.on('are-you-there', answer => answer());
  const { error } = await socket.emitWithAck('join', room);
  return { socket, heard, error };
}

/** What was sent before has arrived by now, in both directions. */
const settle = async (...members: { socket: Socket }[]) => {
  // One after the other, so the order of the arguments counts: senders first, then receivers. The
  // sender's answer shows that the server has handled its messages, the receiver's that what was
  // passed on has arrived.
  for (const { socket } of members) await socket.emitWithAck('get-server-timestamp');
};

async function createRoom(uid: string) {
  const send = sendTo(backend, uid);
  const { data: created } = await send<{ createRoom: { id: string; publicInviteToken: string | null } }>({
    query: 'mutation { createRoom { id publicInviteToken } }',
  });
  const roomId = created?.createRoom.id ?? '';
  const makePublic = async (as = uid) => {
    const query = `mutation { makeRoomPublic(roomId: "${roomId}") { publicInviteToken } }`;
    const { data, errors } = await sendTo(backend, as)<{ makeRoomPublic: { publicInviteToken: string } }>({ query });
    return data?.makeRoomPublic.publicInviteToken ?? errors?.[0].message;
  };
  return { roomId, makePublic, firstToken: created?.createRoom.publicInviteToken };
}

it('opens a room to those who are invited, by one token that only its creator makes', async () => {
  const { roomId, makePublic, firstToken } = await createRoom('ann');
  expect(firstToken).toBeNull();
  expect(await makePublic('bob')).toBe('ROOM_NOT_FOUND');
  const publicInviteToken = await makePublic();
  expect(await makePublic()).toBe(publicInviteToken);

  expect((await enter('ann', { roomId })).error).toBeUndefined();
  expect((await enter('bob', { roomId, publicInviteToken })).error).toBeUndefined();
});

it('keeps everybody else out', async () => {
  const { roomId, makePublic } = await createRoom('ann');
  const closed = await createRoom('ann');
  const publicInviteToken = await makePublic();
  // A real token, but of another room.
  const foreign = await (await createRoom('eve')).makePublic();
  const refused = { error: 'CANNOT_JOIN_ROOM' };

  for (const request of [
    { roomId },
    { roomId, publicInviteToken: 'guessed' },
    { roomId, publicInviteToken: foreign },
    { roomId: closed.roomId, publicInviteToken: null },
    { roomId: 'unknown', publicInviteToken },
    { roomId: { toString: null } },
    null,
  ]) {
    // Bob has an account and a valid token, so the connection succeeds and it is the join that is
    // refused.
    expect(await enter('bob', request)).toMatchObject(refused);
  }

  const { now: today } = clock;
  // Rooms last 24 hours, so 25 puts this one past its end, even for its creator. enter dates its
  // tokens by the same clock, so they remain valid.
  clock.now += 25 * 3_600_000;
  expect(await enter('bob', { roomId, publicInviteToken })).toMatchObject(refused);
  expect(await enter('ann', { roomId })).toMatchObject(refused);
  clock.now = today;
});

// The time 1000 lies in 1970, 4e12 in 2096, so the last two rows aren't refused for their age.
it.each([
  ['without a token', undefined],
  ['with an old token', makeUnsignedToken({ uid: 'ann', expiresAt: 1000 })],
  ['with a token of another project', makeUnsignedToken({ uid: 'ann', projectId: 'other', expiresAt: 4e12 })],
  ['without an account', makeUnsignedToken({ uid: 'nobody', expiresAt: 4e12 })],
])('refuses a connection %s', async (_, token) => {
  const { socket } = open(token);
  await new Promise<void>(resolve => socket.on('connect_error', () => resolve()));
  // An inactive socket won't try again by itself: the server has turned it down, rather than been
  // out of reach.
  expect(socket.active).toBe(false);
});

it('tells members who comes and goes, and passes signals on within their room only', async () => {
  const { roomId } = await createRoom('ann');
  const other = await createRoom('eve');
  const ann = await enter('ann', { roomId });
  const eve = await enter('eve', { roomId: other.roomId });
  // Ann's first device answers are-you-there, so both stay.
  const phone = await enter('ann', { roomId });
  // Sent again after a short break.
  await phone.socket.emitWithAck('join', { roomId });

  // The server puts the sender's own id over the from given here, and takes to out.
  phone.socket.emit('signal', { to: ann.socket.id, from: 'somebody else', description: 'offer' });
  eve.socket.emit('signal', { to: ann.socket.id, description: 'offer' });
  const phoneId = phone.socket.id;
  await settle(phone, eve, ann);
  phone.socket.emit('leave', roomId);
  // Dropped, since the phone is in no room any more.
  phone.socket.emit('signal', { to: ann.socket.id, description: 'offer' });
  await settle(phone, ann);

  expect(ann.heard).toEqual([
    ['peer-joined', phoneId],
    ['signal', { from: phoneId, description: 'offer' }],
    ['peer-left', phoneId],
  ]);
  expect([phone.heard, eve.heard]).toEqual([[], []]);
});

it('lets four people in, and gives the place of a device that no longer answers to the same user', async () => {
  const { roomId, makePublic } = await createRoom('ann');
  const room = { roomId, publicInviteToken: await makePublic() };
  const members = [];
  for (const uid of ['ann', 'bob', 'cleo', 'dan']) members.push(await enter(uid, room));
  expect(await enter('eve', room)).toMatchObject({ error: 'FULL_ROOM' });

  const [ann, bob] = members;
  // Noted now, because a client loses its id when the connection closes.
  const lostId = bob.socket.id;
  bob.socket.off('are-you-there');
  // The old socket stays silent for a second, is put out, and so frees the fourth place.
  const back = await enter('bob', room);
  expect(back.error).toBeUndefined();
  await settle(ann);
  expect(ann.heard.slice(-2)).toEqual([
    ['peer-left', lostId],
    ['peer-joined', back.socket.id],
  ]);
});
