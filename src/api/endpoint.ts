import { getFileNameWithExtension, getFileTypeExtension } from '@/utils/media/files';

/** What the rows of this folder are made of: one row per endpoint, with its path, body and answer in one place. */

type Value = string | number | boolean;
type Optional<Given> = Given | null | undefined;

/** Blanks that the client fills in itself. */
type Known = 'version' | 'platform' | 'country' | 'lang';

/** The blanks of a path. */
export type Names<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name | Names<Rest>
  : never;
type OptionalName<Name> = Name extends `${infer Plain}?` ? Plain : never;
type InPath<Path extends string> = { [Name in Exclude<Names<Path>, Known | `${string}?`>]: Value } & {
  [Name in OptionalName<Names<Path>>]?: Optional<Value>;
};

/** A file of the phone that goes into a form. */
export type FormFile = { uri: string; name: string; type: string };

/** The fields of a form in the order in which they are sent; a field without a value is left out. */
export type FormField = [name: string, value: Optional<Value | FormFile>];

/** A body that is sent as a form; `fields` exists for the compiler only. */
export type Form<Fields = unknown> = FormField[] & { fields?: Fields };

export type Server = 'examBoard' | 'platform' | 'web' | 'videoStore';

export type Row = {
  server: Server;
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  /** Whether the session's token goes along. */
  token: boolean;
  /** How long the caller waits: so many windows of so many milliseconds. */
  patience?: { retryLimit: number; timeout: number };
  /** The answer is plain text. */
  isText?: boolean;
  /** The answer also matters once whoever asked has signed out. */
  outlivesSession?: boolean;
  /** An upload that tells the server the language and the platform, as all other requests do. */
  hasAppFields?: boolean;
};

type Options = Partial<Pick<Row, 'token' | 'patience' | 'isText' | 'outlivesSession' | 'hasAppFields'>>;

/** For an answer that no version of the app has ever needed: the server may send none. */
export const unread: Options = { isText: true };

/** Follows and cancels a file on its way. */
export type Transfer = { onProgress?: (sent: number, total: number) => void; signal?: AbortSignal };

type Arguments<Args> = object extends Args ? [args?: Args] : [args: Args];

/** A row that is called like a function. `Path`, `Query` and `Body` are what it sends, for whoever answers it. */
export type Endpoint<Method, Args, Answer, Path extends string = string, Query = unknown, Body = unknown> = Row & {
  method: Method;
  sends?: { path: Path; query: Query; body: Body };
} & ((...args: Arguments<Args>) => Promise<Answer>);
export type UploadEndpoint<Args, Answer, Path extends string = string, Body = unknown> = Row & {
  method: 'POST';
  sends?: { path: Path; query: unknown; body: Body };
} & ((args: Args, transfer?: Transfer) => Promise<Answer>);

/** Names the type of the answer: `get('banners', returns<{ banners: Banner[] }>)`. */
export const returns = <Answer>(answer: unknown) => answer as Answer;

type Numbers<Answer> = { [Name in keyof Answer]?: Answer[Name] extends number ? number : Numbers<Answer[Name]> };
const fillUp = (found: Record<string, unknown> | undefined, numbers: object) => {
  for (const [name, number] of Object.entries(numbers))
    if (typeof number !== 'number') fillUp(found?.[name] as typeof found, number);
    else if (found) found[name] ??= number;
  return found;
};

/** As `returns`, with the numbers that count where the server leaves them out. */
export const returnsWith =
  <Answer>(numbers: Numbers<Answer>) =>
  (answer: unknown) =>
    fillUp(answer as Record<string, unknown> | undefined, numbers) as Answer;

/** What carries a row to the server. The app connects its client here, a tool its own. */
export type Send = (row: Row, path: string, body?: object | FormField[], transfer?: Transfer) => Promise<unknown>;
let send: Send = () => Promise.reject(new Error('No client is connected.'));
export const connect = (carry: Send) => {
  send = carry;
};

/** What the client knows without being told. */
let known: () => Record<Known, string> = () => ({ version: '', platform: '', country: '', lang: '' });
export const provide = (values: typeof known) => {
  known = values;
};

const isAbsent = (value: unknown): value is null | undefined => value === undefined || value === null;

/** Fills the blanks of a path with encoded values. A query field whose value is absent is left out. */
function fillPath(path: string, args: object) {
  const values: Record<string, unknown> = { ...known(), ...args };
  const fill = (text: string) => text.replace(/\{(\w+)\??\}/g, (_, name) => encodeURIComponent(String(values[name])));
  const [blank, query] = splitQuery(path);
  const route = fill(blank);
  // Even encoded, these would lead to another path.
  if (/(^|\/)\.\.?(\/|$)/.test(route)) throw new Error(`There is no ${route}`);
  const fields = query.split('&').filter(field => {
    const name = /\{(\w+)\??\}/.exec(field)?.[1];
    return field && !(name && isAbsent(values[name]));
  });
  return route + (fields.length ? `?${fields.map(fill).join('&')}` : '');
}

/** A row's path and query. */
export function splitQuery(path: string) {
  const start = path.indexOf('?');
  return start < 0 ? [path, ''] : [path.slice(0, start), path.slice(start + 1)];
}

type QueryFields = { [Name in string]?: Optional<Value> };
const addQuery = (path: string, query: QueryFields) => {
  const fields = Object.entries(query)
    .filter(([, value]) => !isAbsent(value))
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`);
  return fields.length ? `${path}${path.includes('?') ? '&' : '?'}${fields.join('&')}` : path;
};

/** A row as a function: `call` sends it with the arguments. */
const endpoint = <Kind>(
  server: Server,
  method: Row['method'],
  path: string,
  options: Options,
  read: (answer: unknown) => unknown,
  call: (row: Row, args: never, transfer: Transfer) => Promise<unknown>,
) => {
  const row: Row = { server, method, path, token: true, ...options };
  return Object.assign(
    async (args: object = {}, transfer: Transfer = {}) => read(await call(row, args as never, transfer)),
    row,
  ) as unknown as Kind;
};

const withBody =
  <Method extends Row['method']>(server: Server, method: Method) =>
  <Path extends string, Args = object, Body extends object | undefined = undefined, Answer = unknown>(
    path: Path,
    body: ((args: Args, known: Record<Known, string>) => Body) | null,
    read: (answer: unknown) => Answer,
    options: Options = {},
  ) =>
    endpoint<Endpoint<Method, InPath<Path> & Args, Answer, Path, unknown, Body>>(
      server,
      method,
      path,
      options,
      read,
      (row, args) => send(row, fillPath(path, args), body?.(args, known())),
    );

/** The endpoints of one server family. */
const family = (server: Server) => ({
  get: <Path extends string, Answer>(path: Path, read: (answer: unknown) => Answer, options: Options = {}) =>
    endpoint<Endpoint<'GET', InPath<Path>, Answer, Path>>(server, 'GET', path, options, read, (row, args) =>
      send(row, fillPath(path, args)),
    ),
  /** A GET whose query fields come from a record: those of a link, or of a search form. */
  getBy: <Path extends string, Args, Query extends QueryFields, Answer>(
    path: Path,
    query: (args: Args) => Query,
    read: (answer: unknown) => Answer,
    options: Options = {},
  ) =>
    endpoint<Endpoint<'GET', InPath<Path> & Args, Answer, Path, Query>>(
      server,
      'GET',
      path,
      options,
      read,
      (row, args) => send(row, addQuery(fillPath(path, args), query(args))),
    ),
  /** The body is a record, sent as JSON or as a `form`, or `null` for none. It may use what the client knows. */
  post: withBody(server, 'POST'),
  put: withBody(server, 'PUT'),
  delete: withBody(server, 'DELETE'),
  /** A form with large files, sent with news of its progress. */
  upload: <Path extends string, Args, Body extends Form, Answer>(
    path: Path,
    body: (args: Args) => Body,
    read: (answer: unknown) => Answer,
    options: Options = {},
  ) =>
    endpoint<UploadEndpoint<InPath<Path> & Args, Answer, Path, Body>>(
      server,
      'POST',
      path,
      options,
      read,
      (row, args, transfer) => send(row, fillPath(path, args), body(args), transfer),
    ),
});

export const examBoard = family('examBoard');
export const platform = family('platform');
export const platformWeb = family('web');
/** Where exam videos go; the server gives its address at start-up. */
export const videoStore = family('videoStore');

/** A body or query of just these fields of the arguments, whatever else the caller's record holds. */
export const only =
  <Args extends object>(fields: { [Name in keyof Args]-?: true }) =>
  (args: Args) =>
    Object.fromEntries(Object.keys(fields).map(name => [name, args[name as keyof Args]])) as Args;

/** The same fields, with values that the server takes as JSON. */
export const asJson =
  <Args, Query extends object>(query: (args: Args) => Query) =>
  (args: Args) =>
    Object.fromEntries(Object.entries(query(args)).map(([name, value]) => [name, JSON.stringify(value)])) as Record<
      keyof Query & string,
      string
    >;

/** A form of these fields, in their order. A list of files becomes a field for each. */
export const form = <Fields extends { [Name in string]?: Optional<Value | FormFile | FormFile[]> }>(fields: Fields) =>
  Object.entries(fields).flatMap(([name, value]) => [value].flat().map(each => [name, each])) as Form<Fields>;

/** The picture at `uri` as a part of a form, named and typed as its path ends. */
export function pictureFile(uri: string): FormFile {
  const name = getFileNameWithExtension(uri);
  return { uri, name, type: `image/${getFileTypeExtension(name).toLowerCase()}` };
}
