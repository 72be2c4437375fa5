import { splitQuery, type Row } from '@/api/endpoint';
import type { ArgsOf, BodyOf } from './arrival';
import type { Person } from './world/people';
import type { Lang } from './world/texts';
import type { World } from './world/world';

export type Request<Args = unknown, Body = unknown> = {
  world: World;
  /** Who asks. Rows without a token have nobody. */
  user: Person;
  token: string;
  /** What the path and the query hold. */
  args: Args;
  lang: Lang;
  /** Where the server is reached, for addresses in answers. */
  origin: string;
  /** Sends a new token along with the answer. */
  renewToken: (token: string) => void;
} & BodyOf<Body>;

type Handler = (request: Request) => unknown;
type Route = { row: Row; pattern: RegExp; query: string[]; handler: Handler; needsUser: boolean };

const routes: Route[] = [];

/**
 * Answers an endpoint of the app; its row gives the type of the answer. Addresses that begin with /drawings/, /files/
 * or /photos/ get this server's own in front.
 */
export function answer<Answer, Path extends string, Query, Body>(
  row: Row & { sends?: { path: Path; query: Query; body: Body } } & ((...args: never[]) => Promise<Answer>),
  handler: (request: Request<ArgsOf<Path, Query>, Body>) => Answer | Promise<Answer>,
  { needsUser = row.token } = {},
) {
  const [route, query] = splitQuery(row.path);
  routes.push({
    row,
    pattern: new RegExp(`^${route.replace(/\{(\w+)\??\}/g, '(?<$1>[^/]+)')}$`),
    query: query.split('&').filter(Boolean),
    handler: handler as unknown as Handler,
    needsUser,
  });
}

/** Refuses a request with an HTTP status. */
export function refuse(status: number): never {
  throw status;
}

/** The route for a request: of several on one path the one that shares most of its query fields. */
export function findRoute(server: Row['server'], method: string, path: string, query: URLSearchParams) {
  const fits = routes.filter(
    ({ row, pattern, query: fields }) =>
      row.server === server &&
      row.method === method &&
      pattern.test(path) &&
      fields.every(field => field.includes('{') || query.get(field.split('=')[0]) === field.split('=')[1]),
  );
  const shared = (route: Route) =>
    route.query.filter(field => query.has(field.split('=')[0])).length -
    route.query.filter(field => !query.has(field.split('=')[0]) && !field.includes('?}')).length;
  const [best] = fits.sort((one, other) => shared(other) - shared(one));
  if (!best) return;
  const args = Object.fromEntries(
    Object.entries(best.pattern.exec(path)?.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]),
  );
  return { ...best, args: { ...Object.fromEntries(query), ...args } };
}

export const isAnswered = (row: Row) =>
  routes.some(
    route =>
      route.row === row ||
      (route.row.server === row.server && route.row.method === row.method && route.row.path === row.path),
  );
