import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { buffer } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import type { Row } from '@/api/endpoint';
import { findRoute, type Request } from './answer';
import type { StoredFile } from './arrival';
import { tools } from './tools';
import { takeTrial } from './trials';
import { createWorld, type World } from './world/world';

/** Where each server family of the app is found here. The platform's web site holds its API. */
const families: [prefix: RegExp, server: Row['server']][] = [
  [/^\/vmx(?:-cn)?\/public\/api\/(?!fee-structure|exam-guidelines)/, 'examBoard'],
  [/^\/lumaris(?:-cn)?\/api\//, 'platform'],
  [/^\/lumaris(?:-cn)?\/(?=api\/)/, 'web'],
  [/^\/video-store\//, 'videoStore'],
];

export type StandIn = {
  world: World;
  restart: () => void;
  /** Where the app's browser build runs. */ appAddress: string;
};

/** The HTTP half of the stand-in server. With `site`, it also serves the app's browser build. */
export function createHttpServer(standIn: StandIn, site?: string) {
  return createServer(async (request, response) => {
    const url = new URL(request.url!, `http://${request.headers.host}`);
    allowOrigin(request, response);
    // A browser sends again by itself what a kept connection has lost, and would do everything twice.
    response.setHeader('Connection', 'close');
    const { origin } = request.headers;
    if (origin && origin !== 'null') standIn.appAddress = origin;
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    try {
      const rows = families
        .filter(([prefix]) => prefix.test(url.pathname))
        .map(([prefix, server]) => ({ server, path: url.pathname.replace(prefix, '') }));
      if (rows.length) return await serveRow(standIn.world, request, response, url, rows);
      if (await tools(standIn, request, response, url)) return;
      if (site) return await serveSite(site, url.pathname, response);
      response.writeHead(404).end();
    } catch (failure) {
      // Whoever sends a large file may change their mind.
      if (!request.complete) return response.destroy();
      console.error(request.method, url.pathname, failure);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    }
  });
}

async function serveRow(
  world: World,
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  rows: { server: Row['server']; path: string }[],
) {
  const [{ server, path }] = rows;
  const trial = takeTrial(world, path);
  if (trial?.delay) await wait(trial.delay);
  const withAddress = (_: string, value: unknown) =>
    typeof value === 'string' && /^\/(drawings|files|photos)\//.test(value) ? url.origin + value : value;
  const send = (status: number, body: unknown) => {
    console.log(request.method, `${server}/${path}`, status);
    response
      .writeHead(status, { 'Content-Type': 'application/json' })
      .end(typeof body === 'string' ? body : JSON.stringify(body ?? null, withAddress));
  };
  const reply = (status: number, body: unknown) => {
    if (trial?.drop) request.socket.destroy();
    else if (trial?.status) send(trial.status, null);
    else if (!trial?.hang) send(status, body);
  };
  if (trial && !trial.isDone && (trial.drop || trial.status || trial.hang)) return reply(0, null);

  const route = rows.map(row => findRoute(row.server, request.method!, row.path, url.searchParams)).find(Boolean);
  if (!route) return reply(501, null);
  const token = request.headers.authorization?.replace('Bearer ', '') ?? '';
  const user = world.personByToken(token);
  if (route.needsUser && !user) return reply(401, null);
  try {
    const answer = await route.handler({
      world,
      token,
      args: route.args,
      origin: url.origin,
      user: user!,
      lang: (url.searchParams.get('lang') ?? 'en') as Request['lang'],
      renewToken: renewed => response.setHeader('Authorization', `Bearer ${renewed}`),
      ...(await readBody(request)),
    } as Request);
    reply(200, answer);
  } catch (failure) {
    if (typeof failure !== 'number') throw failure;
    reply(failure, null);
  }
}

async function readBody(request: IncomingMessage) {
  const bytes = await buffer(request);
  const type = request.headers['content-type'] ?? '';
  if (!type.startsWith('multipart/'))
    return { body: bytes.length ? JSON.parse(bytes.toString()) : {}, fields: {}, files: {} };
  const form = await new Response(new Uint8Array(bytes), { headers: { 'Content-Type': type } }).formData();
  const fields: Record<string, string> = {};
  const files: Record<string, StoredFile | StoredFile[]> = {};
  for (const [name, value] of form as unknown as Iterable<[string, string | File]>) {
    if (typeof value === 'string') fields[name] = value;
    else {
      const file = { name: value.name, type: value.type, bytes: new Uint8Array(await value.arrayBuffer()) };
      files[name] = name.endsWith('[]') ? [files[name] ?? [], file].flat() : file;
    }
  }
  return { body: fields, fields, files };
}

function allowOrigin(request: IncomingMessage, response: ServerResponse) {
  // When a connection that it has used before breaks, a browser sends the request again by itself.
  response.setHeader('Connection', 'close');
  response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
  response.setHeader('Access-Control-Allow-Headers', 'Authorization, Content-Type, Accept, dataType');
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, DELETE, HEAD');
  response.setHeader('Access-Control-Expose-Headers', 'Authorization');
  response.setHeader('Access-Control-Max-Age', '600');
}

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.json': 'application/json',
  '.wav': 'audio/wav',
  '.mp4': 'video/mp4',
};

/** A file of the browser build; any other path shows the app, so that its links can be opened. */
async function serveSite(site: string, path: string, response: ServerResponse) {
  const file = extname(path) ? join(site, normalize(decodeURIComponent(path))) : join(site, 'index.html');
  const bytes = await readFile(file).catch(() => null);
  if (!bytes) return response.writeHead(404).end();
  response.writeHead(200, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' }).end(bytes);
}

export const newStandIn = (): StandIn => {
  const standIn: StandIn = {
    world: createWorld(),
    appAddress: '',
    restart: () => {
      standIn.world.news.emit('end');
      standIn.world = createWorld();
    },
  };
  return standIn;
};
