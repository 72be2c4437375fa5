import { getAppLocaleCodeForApi } from '@/utils/place/region';
import { toFormData } from '@/utils/platform/formData';
import { upload } from '@/utils/platform/files';
import { sendForm } from '@/utils/platform/sendForm';
import {
  connect,
  provide,
  type FormField,
  type FormFile,
  type Row,
  type Send,
  type Server,
  type Transfer,
} from './endpoint';
import { Environment, noRefreshTokenRoutes, unauthorizedWhitelistRoutes } from './environment';
import { executePromiseWithTimeoutAndRetry } from './patience';

/** What the client needs of the app. */
export type ClientHost = {
  version: string;
  platform: 'ios' | 'androidPlaystore';
  country: () => string;
  isInChina: () => boolean;
  /** The platform's web site, as the server gave it at start-up. */
  webUrl: () => string;
  videoStoreUrl: () => string;
  token: () => string;
  storeNewToken: (token: string) => void;
  onSessionExpired: () => void;
  onNetworkError: () => void;
};

let host: ClientHost;

/** Connects every row of this folder to the servers. */
export function connectClient(app: ClientHost) {
  host = app;
  provide(() => ({
    version: app.version,
    platform: app.platform,
    country: app.country(),
    lang: getAppLocaleCodeForApi(),
  }));
  connect(sendRow);
}

/** The address of a path on one of the server families, in the user's region. */
export function getEndpointUrl(server: Server, path: string) {
  const region = host.isInChina() ? 'cn' : 'global';
  const base = {
    examBoard: () => Environment.vmxUrl[region],
    platform: () => Environment.lumarisUrl[region],
    web: host.webUrl,
    videoStore: host.videoStoreUrl,
  }[server]();
  return base + path;
}

/** A page of the platform's web site in the user's language. */
export const getEndpointUrlWithLang = (path: string) =>
  `${getEndpointUrl('web', path)}?lang=${getAppLocaleCodeForApi()}`;

/** Scheme, host and port. */
const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** The header with the session's token, for our own servers only: what they have under https never gets it in the clear. */
export function authorizationFor(address: string): { Authorization?: string } {
  const origin = originOf(address);
  if (!origin || !host?.token()) return {};
  const own = [
    ...Object.values(Environment.vmxUrl),
    ...Object.values(Environment.lumarisUrl),
    host.webUrl(),
    host.videoStoreUrl(),
  ];
  return own.map(originOf).includes(origin) ? { Authorization: `Bearer ${host.token()}` } : {};
}

/**
 * Requests belong to the session they were sent in. A session is known by its token and lives on through
 * the tokens that the server sends in its place; any other change of the token begins a new one.
 */
let session = { token: '' };
function currentSession() {
  if (session.token !== host.token()) session = { token: host.token() };
  return session;
}

const sendRow: Send = (row, path, body, transfer) => {
  const answer = transfer ? sendFiles(row, path, body as FormField[], transfer) : sendRequest(row, path, body);
  return row.patience ? executePromiseWithTimeoutAndRetry({ ...row.patience, promise: answer }) : answer;
};

async function sendRequest(row: Row, path: string, body?: object | FormField[]) {
  const sentIn = currentSession();
  const isForm = Array.isArray(body);
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), isForm ? LONGEST_UPLOAD : LONGEST_WAIT);
  try {
    const response = await reach(
      row,
      fetch(addAppFields(getEndpointUrl(row.server, path), row.server), {
        method: row.method,
        headers: {
          ...(isForm ? {} : { Accept: 'application/json', 'Content-Type': 'application/json' }),
          dataType: 'json',
          ...(row.token ? { Authorization: `Bearer ${sentIn.token}` } : {}),
        },
        body: isForm ? await toFormData(textFields(body)) : body && JSON.stringify(body),
        signal: stop.signal,
      }),
    );

    const isCurrent = sentIn === currentSession();
    if (response.ok) {
      const newToken = response.headers.get('Authorization')?.replace('Bearer ', '').trim();
      if (newToken && isCurrent && row.server !== 'web' && !noRefreshTokenRoutes.includes(row.path)) {
        sentIn.token = newToken;
        host.storeNewToken(newToken);
      }
      const text = (await reach(row, response.text())).trim();
      return row.isText ? text : JSON.parse(text);
    }
    const hasExpired = response.status === 401 && row.token && sentIn.token && isCurrent;
    if (hasExpired && row.server !== 'web' && !unauthorizedWhitelistRoutes.includes(row.path)) host.onSessionExpired();
    throw response.status;
  } finally {
    clearTimeout(timer);
  }
}

/** A server that hasn't answered by then counts as out of reach, so no wait is endless. Pictures take their time on weak connections. */
const LONGEST_WAIT = 60_000;
const LONGEST_UPLOAD = 5 * LONGEST_WAIT;

/** Waits for the network. Where it fails the user is told. */
async function reach<Value>({ server }: Row, step: Promise<Value>) {
  try {
    return await step;
  } catch (failure) {
    if (server !== 'web') host.onNetworkError();
    throw failure;
  }
}

/** Uploads are judged by their answer alone: they neither refresh the token nor end the session. */
async function sendFiles(row: Row, path: string, fields: FormField[], { onProgress = () => {}, signal }: Transfer) {
  const url = getEndpointUrl(row.server, path);
  const headers = { dataType: 'json', ...authorizationFor(url) };
  const parts = textFields(fields);
  const files = parts.filter((part): part is [string, FormFile] => typeof part[1] === 'object');
  const texts = parts.filter((part): part is [string, string] => typeof part[1] === 'string');
  // One file is streamed from storage, however large it is.
  const { status, body } =
    files.length === 1
      ? await upload(url, files[0][1].uri, files[0][0], Object.fromEntries(texts), headers, onProgress, signal)
      : await sendForm(url, await toFormData(parts), headers, onProgress, signal);
  if (status < 200 || status > 299) throw status;
  return row.isText ? body.trim() : JSON.parse(body);
}

const textFields = (fields: FormField[]) =>
  fields
    .filter(
      (field): field is [string, string | number | boolean | FormFile] => field[1] !== null && field[1] !== undefined,
    )
    .map(([name, value]): [string, string | FormFile] => [name, typeof value === 'object' ? value : String(value)]);

function addAppFields(url: string, server: Server) {
  const add = (address: string, name: string, value: string) =>
    new RegExp(`[?&]${name}=`).test(address)
      ? address
      : `${address}${address.includes('?') ? '&' : '?'}${name}=${value}`;
  const withLang = add(url, 'lang', getAppLocaleCodeForApi());
  return server === 'web' ? withLang : add(withLang, 'api_plat', 'mobile');
}
