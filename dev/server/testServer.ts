import type { AddressInfo } from 'node:net';
import * as api from '@/api';
import { connect, type FormFile } from '@/api/endpoint';
import './answers';
import { createHttpServer, newStandIn } from './http';
import { addSockets } from './sockets';

const families = {
  examBoard: '/vmx/public/api/',
  platform: '/lumaris/api/',
  web: '/lumaris/',
  videoStore: '/video-store/',
};

export const device = { osPlayerId: '', getuiId: '', deviceInfo: {} as never };

/** For tests: a stand-in server whose API the app's rows reach. Each test has a fresh world. */
export function startServer() {
  const standIn = newStandIn();
  const http = createHttpServer(standIn);
  const sockets = addSockets(http, standIn);
  const server = {
    standIn,
    origin: '',
    token: '',
    signIn: async (email: string, password = 'music123') => {
      ({ token: server.token } = await api.getToken({ email, password, ...device }));
    },
  };

  beforeAll(async () => {
    jest.spyOn(console, 'log').mockImplementation();
    await new Promise<void>(listening => {
      http.listen(0, listening);
    });
    server.origin = `http://localhost:${(http.address() as AddressInfo).port}`;
    connect(async (row, path, body) => {
      const response = await fetch(server.origin + families[row.server] + path, {
        method: row.method,
        headers: { Authorization: `Bearer ${server.token}` },
        body: Array.isArray(body) ? formOf(body) : body && JSON.stringify(body),
      });
      if (!response.ok) throw response.status;
      return row.isText ? response.text() : response.json();
    });
  });
  beforeEach(() => standIn.restart());
  afterAll(async () => {
    http.closeAllConnections();
    await sockets.close();
  });
  return server;
}

/** A file has its own path for content. */
function formOf(fields: [string, unknown][]) {
  const form = new FormData();
  for (const [name, value] of fields)
    if (typeof value === 'object' && value) {
      const file = value as FormFile;
      form.append(name, new File([file.uri], file.name, { type: file.type }));
    } else if (value !== null && value !== undefined) form.append(name, String(value));
  return form;
}
