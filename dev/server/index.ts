import './answers';
import { createHttpServer, newStandIn } from './http';
import { addSockets } from './sockets';

const port = Number(process.env.STAND_IN_PORT ?? 4180);
const standIn = newStandIn();
const server = createHttpServer(standIn, process.env.STAND_IN_SITE);
addSockets(server, standIn);

server.listen(port, () => {
  const address = server.address();
  console.log(`The stand-in server listens on port ${typeof address === 'object' && address?.port}.`);
});
