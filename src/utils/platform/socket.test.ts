/** @jest-environment node */
import type { AddressInfo } from 'node:net';
import { Server, type ServerOptions, type Socket } from 'socket.io';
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

const [wait, repeat, now] = [setTimeout, setInterval, Date.now];
/** What comes of the lines to a server, while time runs a hundred times as fast. */
const seeSoon = async (follow: (line: Socket['conn'], tell: (news: string) => void) => void) => {
  const clocks = [
    jest.spyOn(globalThis, 'setTimeout').mockImplementation((act, time = 0) => wait(act, time / 100)),
    jest.spyOn(globalThis, 'setInterval').mockImplementation((act, time = 0) => repeat(act, time / 100)),
    jest.spyOn(Date, 'now').mockImplementation(() => now() * 100),
  ];
  // As the server wants it, the client would ask for a sign of life only after a day.
  const { server, address } = serve({ pingInterval: 1e8 });
  const socket = connectSocket(address, { transports: ['websocket'], beginsSlowly: true });
  const { promise, resolve } = Promise.withResolvers<string>();
  const limit = wait(resolve, 8000, 'nothing');
  server.on('connection', ({ conn }) => follow(conn, resolve));
  const given = await promise;
  clearTimeout(limit);
  socket.disconnect();
  await server.close();
  for (const clock of clocks) clock.mockRestore();
  return given;
};

test('a line on which no sign of life comes any more is given up for another', async () => {
  let lines = 0;
  const given = await seeSoon((line, tell) => {
    if (++lines === 2) tell('another');
    line.on('heartbeat', () => (line.transport.send = () => {}));
  });
  expect(given).toBe('another');
});

test('a line that dies is given up as soon as ever after others that were dead from the start', async () => {
  let lines = 0;
  let diedAt = 0;
  const given = await seeSoon((line, tell) => {
    if (++lines === 5) tell(Date.now() - diedAt < 120_000 ? 'soon' : 'late');
    const silence = () => {
      line.transport.send = () => {};
      diedAt = Date.now();
    };
    if (lines < 4) setTimeout(silence, 3000);
    else line.on('heartbeat', () => setTimeout(silence, 1000));
  });
  expect(given).toBe('soon');
});

test('a line so slow that the first sign of life takes a minute is kept in the end', async () => {
  const given = await seeSoon((line, tell) => {
    const { transport } = line;
    const send = transport.send.bind(transport);
    const isFree = new Promise<void>(resolve => setTimeout(resolve, 60_000));
    transport.send = packets => void isFree.then(() => send(packets));
    setTimeout(() => line.readyState === 'open' && tell('kept'), 65_000);
    // Servers give up a line on which nobody asks for such a sign.
    let silence: ReturnType<typeof setTimeout> | undefined;
    line.on('heartbeat', () => {
      clearTimeout(silence);
      silence = setTimeout(() => line.close(), 30_000);
    });
  });
  expect(given).toBe('kept');
});
