import { originOf } from '@/utils/links';
import { getAppLocaleCodeForApi } from '@/utils/place/region';
import { toFormData } from '@/utils/platform/formData';
import { readHead, upload } from '@/utils/platform/files';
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
import { GivenUp, NoAnswer, NoFile } from './failures';
import { inShape } from './inShape';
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
  /** Changes whenever somebody signs in or out, and not when the server renews the token. */
  session: () => number;
  storeNewToken: (token: string) => void;
  onSessionExpired: () => void;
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

/** A page of the exam board in the user's language, for a web view to ask for as the app itself would. */
export function getExamBoardPage(path: string) {
  const uri = `${getEndpointUrl('examBoard', path)}?lang=${getAppLocaleCodeForApi()}`;
  return { uri, headers: { ...forAnswers, dataType: 'json', ...authorizationFor(uri) } };
}

const forAnswers = { Accept: 'application/json', 'Content-Type': 'application/json' };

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

/** Who sends a request. The token changes when an answer brings a newer one. */
export type Sender = { token: string };

const currentUser: Sender = {
  get token() {
    return host.token();
  },
  set token(token) {
    host.storeNewToken(token);
  },
};
let sender = currentUser;

/** Sends what `ask` asks for as somebody else than the signed-in user. */
export function sendAs<Answer>(other: Sender, ask: () => Promise<Answer>) {
  sender = other;
  try {
    return ask();
  } finally {
    sender = currentUser;
  }
}

/**
 * An answer is for whoever has asked. Once that person has signed out it never comes, so that nothing is written, opened
 * or closed for the next one.
 */
const sendRow: Send = async (row, path, body, transfer) => {
  const askedIn = host.session();
  const answer = transfer ? sendFiles(row, path, body as FormField[], transfer) : sendRequest(row, path, body, sender);
  try {
    const found = row.patience ? executePromiseWithTimeoutAndRetry({ ...row.patience, promise: answer }) : answer;
    return inShape(row, await found);
  } finally {
    if (host.session() !== askedIn && !row.outlivesSession) await never;
  }
};
const never = new Promise(() => {});

/** What can still be given up. */
const underWay = new Set<() => void>();

/** Ends every wait for an answer that somebody sees. */
export const giveUp = () => underWay.forEach(stop => stop());

/** Lets somebody give up the wait for what was asked for unseen, which itself goes on. */
export const untilGivenUp = <Answer>(answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const abandon = () => reject(new GivenUp('given up'));
    underWay.add(abandon);
    void answer.then(resolve, reject).finally(() => underWay.delete(abandon));
  });

let isSeen = true;

/**
 * Sends what `ask` asks for at once unseen, so that it goes on when the person gives up what they wait for. What is asked
 * for behind an `await` needs this again.
 */
export function unseen<Answer>(ask: () => Promise<Answer>) {
  isSeen = false;
  try {
    return ask();
  } finally {
    isSeen = true;
  }
}

async function sendRequest(
  row: Row,
  path: string,
  body: object | FormField[] | undefined,
  from: Sender,
  canBeGivenUp = isSeen,
): Promise<unknown> {
  const { token } = from;
  const session = host.session();
  const isForm = Array.isArray(body);
  const connection = new AbortController();
  let reason = new NoAnswer('no connection');
  const stop = (why: NoAnswer) => {
    reason = why;
    connection.abort();
  };
  const abandon = () => stop(new GivenUp('given up'));
  const timer = setTimeout(() => stop(new NoAnswer('no answer in time')), isForm ? LONGEST_UPLOAD : LONGEST_WAIT);
  if (canBeGivenUp) underWay.add(abandon);
  const reach = <Value>(step: Promise<Value>) =>
    step.catch(() => {
      throw reason;
    });
  try {
    const response = await reach(
      fetch(addAppFields(getEndpointUrl(row.server, path), row.server), {
        method: row.method,
        headers: {
          ...(isForm ? {} : forAnswers),
          dataType: 'json',
          ...(row.token ? { Authorization: `Bearer ${token}` } : {}),
        },
        body: isForm ? await toFormData(textFields(body)) : body && JSON.stringify(body),
        signal: connection.signal,
      }),
    );
    if (response.ok) {
      const newToken = response.headers.get('Authorization')?.replace('Bearer ', '').trim();
      // What comes with a sign-in is nobody's until the app has let them in.
      const isRenewed = row.token && row.server !== 'web' && !noRefreshTokenRoutes.includes(row.path);
      if (newToken && isRenewed && session === host.session()) from.token = newToken;
      const text = (await reach(response.text())).trim();
      return row.isText ? text : JSON.parse(text);
    }
    if (response.status === 401 && row.token && token && row.server !== 'web' && session === host.session()) {
      // The token was renewed while this was on its way.
      if (from.token !== token) return await sendRequest(row, path, body, from, canBeGivenUp);
      if (from === currentUser && !unauthorizedWhitelistRoutes.includes(row.path)) {
        host.onSessionExpired();
        await never;
      }
    }
    throw response.status;
  } finally {
    clearTimeout(timer);
    underWay.delete(abandon);
  }
}

/** A server that hasn't answered by then counts as out of reach, so no wait is endless. Pictures take their time on weak connections; a file may take as long between two signs of progress. */
const LONGEST_WAIT = 60_000;
const LONGEST_UPLOAD = 5 * LONGEST_WAIT;

/** Uploads are judged by their answer alone: they neither refresh the token nor end the session. */
async function sendFiles(row: Row, path: string, fields: FormField[], { onProgress, signal }: Transfer) {
  // Perhaps while the file was made ready.
  if (signal?.aborted) throw new GivenUp('stopped');
  const connection = new AbortController();
  const stop = () => connection.abort();
  signal?.addEventListener('abort', stop);
  let timer = setTimeout(stop, LONGEST_UPLOAD);
  const report = (sent: number, total: number) => {
    clearTimeout(timer);
    timer = setTimeout(stop, LONGEST_UPLOAD);
    onProgress?.(sent, total);
  };
  const address = getEndpointUrl(row.server, path);
  const url = row.hasAppFields ? addAppFields(address, row.server) : address;
  const headers = { dataType: 'json', ...authorizationFor(url) };
  const parts = textFields(fields);
  const files = parts.filter((part): part is [string, FormFile] => typeof part[1] === 'object');
  const texts = parts.filter((part): part is [string, string] => typeof part[1] === 'string');
  // One file is streamed from storage, however large it is.
  const sent =
    files.length === 1
      ? upload(url, files[0][1].uri, files[0][0], Object.fromEntries(texts), headers, report, connection.signal)
      : sendForm(url, await toFormData(parts), headers, report, connection.signal);
  const { status, body } = await sent
    .catch(async error => {
      if (signal?.aborted) throw new GivenUp('stopped');
      await Promise.all(files.map(([, { uri }]) => readHead(uri, 1))).catch(() => {
        throw new NoFile('The file is gone.');
      });
      throw new NoAnswer(String(error));
    })
    .finally(() => clearTimeout(timer));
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
