/** @jest-environment node */
import type { AddressInfo } from 'node:net';
import { Server, type ServerOptions } from 'socket.io';
import { connectSocket } from './socket';

let tell = (_isInFront: boolean) => {};
jest.mock('./device', () => ({ os: 'ios' }));
// The one for browsers is no server.
jest.mock('ws', () => jest.requireActual<object>('../../../node_modules/ws/index.js'));
jest.mock('./appState', () => ({
  onAppState: (listener: typeof tell) => {
    tell = listener;
    return () => {};
  },
}));

const serve = (options?: Partial<ServerOptions>) => {
  const server = new Server(0, { allowEIO3: true, ...options });
  const { port } = (server as unknown as { httpServer: { address: () => AddressInfo } }).httpServer.address();
  return { server, address: `http://localhost:${port}` };
};

test('a connection comes back after a long absence, and when the server has ended it', async () => {
  const { server, address } = serve();
  const socket = connectSocket(address, { reconnectionDelay: 1, reconnectionDelayMax: 1 });
  const connected = () => new Promise<void>(resolve => socket.once('connect', () => resolve()));
  const leaveFor = (milliseconds: number) => {
    const now = Date.now();
    tell(false);
    jest.spyOn(Date, 'now').mockReturnValueOnce(now + milliseconds);
    tell(true);
  };
  await connected();
  const [{ conn }] = server.sockets.sockets.values();
  // The servers understand no newer one.
  expect(conn.protocol).toBe(3);
  leaveFor(5000);
  expect(socket.connected).toBe(true);
  leaveFor(60_000);
  expect(socket.connected).toBe(false);
  await connected();
  // Also where its owner hears nothing more.
  socket.off();
  server.disconnectSockets();
  await connected();
  socket.disconnect();
  await server.close();
});

test('what a listener can’t read is dropped, and the next is heard', async () => {
  const { server, address } = serve();
  const socket = connectSocket(address);
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const heard = await new Promise(resolve => {
    const hear = ({ name }: { name: string }) => resolve(name);
    const silent = jest.fn(() => resolve('what it has stopped listening to'));
    socket.on('news', silent).off('news', silent).on('news', hear);
    server.on('connection', one => one.emit('news', null) && one.emit('news', { name: 'Mia' }));
  });
  expect(heard).toBe('Mia');
  expect(warn).toHaveBeenCalledTimes(1);
  socket.disconnect();
  await server.close();
});

test('a server without WebSockets is reached', async () => {
  const { server, address } = serve({ transports: ['polling'] });
  const socket = connectSocket(address, { reconnectionDelay: 1 });
  await new Promise<void>(resolve => socket.on('connect', () => resolve()));
  socket.disconnect();
  await server.close();
});

test('a line on which no sign of life comes any more is given up for another', async () => {
  const wait = setTimeout;
  // Time runs a hundred times as fast.
  const clock = jest.spyOn(globalThis, 'setTimeout');
  clock.mockImplementation((act, time = 0) => wait(act, time / 100));
  // As the server wants it, the client would ask for one only after a day.
  const { server, address } = serve({ pingInterval: 1e8 });
  const socket = connectSocket(address);
  let lines = 0;
  const second = new Promise(resolve =>
    server.on('connection', ({ conn }) => {
      if (++lines === 2) resolve('another');
      conn.on('heartbeat', () => (conn.transport.send = () => {}));
    }),
  );
  const given = await Promise.race([second, new Promise(resolve => wait(resolve, 4000, 'none'))]);
  socket.disconnect();
  await server.close();
  clock.mockRestore();
  expect(given).toBe('another');
});
