import * as api from '@/api';
import type { Row } from '@/api/endpoint';
import './answers';
import { isAnswered } from './answer';
import { createHttpServer, newStandIn } from './http';
import { addSockets } from './sockets';

const port = Number(process.env.STAND_IN_PORT ?? 4180);
const standIn = newStandIn();
const server = createHttpServer(standIn, process.env.STAND_IN_SITE);
addSockets(server, standIn);

const missing = Object.entries(api)
  .filter(([, row]) => typeof row === 'function' && 'path' in row && !isAnswered(row as unknown as Row))
  .map(([name]) => name);

server.listen(port, () => {
  const address = server.address();
  console.log(`The stand-in server listens on port ${typeof address === 'object' && address?.port}.`);
  if (missing.length) console.log(`It answers 501 to ${missing.length} endpoints: ${missing.join(', ')}.`);
});
