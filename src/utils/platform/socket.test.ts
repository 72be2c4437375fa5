/** @jest-environment node */
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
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

test('a connection comes back after a long absence, and when the server has ended it', async () => {
  const server = new Server(0);
  const { port } = (server as unknown as { httpServer: { address: () => AddressInfo } }).httpServer.address();
  const socket = connectSocket(`http://localhost:${port}`, { reconnectionDelay: 1, reconnectionDelayMax: 1 });
  const connected = () => new Promise<void>(resolve => socket.once('connect', () => resolve()));
  const leaveFor = (milliseconds: number) => {
    const now = Date.now();
    tell(false);
    jest.spyOn(Date, 'now').mockReturnValueOnce(now + milliseconds);
    tell(true);
  };
  await connected();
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
  const server = new Server(0);
  const { port } = (server as unknown as { httpServer: { address: () => AddressInfo } }).httpServer.address();
  const socket = connectSocket(`http://localhost:${port}`);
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

test('a line on which no answer comes any more is given up for another', async () => {
  const wait = setTimeout;
  // Time runs a hundred times as fast.
  const clock = jest.spyOn(globalThis, 'setTimeout');
  clock.mockImplementation((act, time = 0) => wait(act, time / 100));
  // By itself the client would notice only after the server's next sign of life is due.
  const server = new Server(0, { pingInterval: 1e8 });
  const { port } = (server as unknown as { httpServer: { address: () => AddressInfo } }).httpServer.address();
  const socket = connectSocket(`http://localhost:${port}`, { answered: ['ask'] });
  let lines = 0;
  server.on('connection', line => {
    // Each but the first one answers once before it dies.
    let isDead = ++lines === 1;
    line.on('ask', () => {
      if (!isDead) line.emit('answer', lines);
      isDead = true;
    });
  });
  const ask = () => socket.emit('ask');
  socket.on('connect', ask);
  const third = new Promise(resolve => socket.on('answer', line => (line === 3 ? resolve(line) : ask())));
  const line = await Promise.race([third, new Promise(resolve => wait(resolve, 4000, 'none'))]);
  const short = clock.mock.calls.filter(([, time]) => time === 15_000);
  socket.disconnect();
  await server.close();
  clock.mockRestore();
  expect(line).toBe(3);
  // Who goes from network to network doesn't wait longer each time.
  expect(short.length).toBeGreaterThan(1);
});
