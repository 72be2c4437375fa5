import type { Row } from './endpoint';
import { answers, records, type Shape } from './shapes';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isText = (value: unknown) => typeof value === 'string' || typeof value === 'number';

const fits = (value: unknown, shape: Shape) =>
  shape === 't' ? isText(value) : typeof shape === 'number' ? isRecord(value) : Array.isArray(value);

/** What the types promise, whatever has come: texts are texts, lists lists and records records, also within others. */
function complete(value: unknown, shape: Shape): unknown {
  if (shape === 't') return isText(value) ? String(value) : '';
  if (typeof shape !== 'number') {
    const [kind] = shape;
    if (!Array.isArray(value)) return [];
    return kind === undefined ? value : value.filter(entry => fits(entry, kind)).map(entry => complete(entry, kind));
  }
  const record = isRecord(value) ? value : {};
  for (const [field, kind, lack] of records[shape])
    for (const name of field === '*' ? Object.keys(record) : [field])
      if (!lack || fits(record[name], kind)) record[name] = complete(record[name], kind);
      else if (lack === 'none' || record[name] !== null) delete record[name];
  return record;
}

/** An answer as its type says. One without the record that it is about can't be made up. */
export function inShape({ method, path }: Pick<Row, 'method' | 'path'>, answer: unknown) {
  const shape = answers[`${method} ${path}`];
  if (shape === undefined) return answer;
  const found = isRecord(answer) ? answer : {};
  for (const [name, kind, lack] of records[shape])
    if (typeof kind === 'number' && !lack && !(found[name] && typeof found[name] === 'object'))
      throw new Error(`The answer lacks ${name}`);
  return complete(found, shape);
}
