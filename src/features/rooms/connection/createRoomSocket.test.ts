import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
import { createRoomSocket } from './createRoomSocket';

it('connects as soon as its token can be had', async () => {
  const http = createServer();
  const server = new Server(http);
  const tokens: unknown[] = [];
  server.of('/room').on('connection', ({ handshake }) => tokens.push(handshake.auth.token));
  await once(http.listen(0), 'listening');

  const { port } = http.address() as AddressInfo;
  const getToken = jest.fn().mockRejectedValueOnce(new Error('No network')).mockResolvedValue('a token');
  const socket = createRoomSocket({ baseUrl: `http://localhost:${port}`, getToken });
  await new Promise<void>(resolve => {
    socket.on('connect', resolve);
    socket.connect();
  });
  expect(tokens).toEqual(['a token']);
  socket.disconnect();
  await server.close();
});
