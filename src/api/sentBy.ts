import { connect, type FormField, type Row } from './endpoint';

/** For tests: what a row sends. Absent values are gone, and files are their names and types. */
export async function sentBy(call: () => unknown) {
  const sent: { row: Row; path: string; body?: unknown }[] = [];
  connect(async (row, path, body) => {
    sent.push({ row, path, body: asSent(body) });
  });
  await call();
  return sent
    .map(({ row, path, body }) => (body === undefined ? [`${row.method} ${path}`] : [`${row.method} ${path}`, body]))
    .flat();
}

const asSent = (body?: object) =>
  Array.isArray(body)
    ? (body as FormField[]).flatMap(([name, value]) =>
        value === null || value === undefined
          ? []
          : [[name, typeof value === 'object' ? `${value.name} ${value.type}` : value]],
      )
    : body && JSON.parse(JSON.stringify(body));
