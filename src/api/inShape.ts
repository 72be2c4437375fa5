import { readId, readNumber } from '@/utils/readNumber';
import type { Row } from './endpoint';
import { answers, records, type Shape } from './shapes';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What has come as the shape says; nothing where it is something else. */
function read(value: unknown, shape: Shape): unknown {
  if (value === null || value === undefined) return undefined;
  if (shape === 'n') return readNumber(value);
  if (shape === 'id') return readId(value);
  // Some write false as 0 or as a text.
  if (shape === 'b') return !['0', 'false', ''].includes(String(value));
  if (shape === 't') return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
  if (typeof shape === 'number') return isRecord(value) ? fill(value, shape) : undefined;
  if ('oneOf' in shape) return shape.oneOf.reduce<unknown>((found, kind) => found ?? read(value, kind), undefined);
  // Some write a list as a record, such as once its places have gaps.
  const list = isRecord(value) ? Object.values(value) : value;
  if (!Array.isArray(list)) return undefined;
  const [kind] = shape;
  return kind === undefined ? list : list.map(entry => read(entry, kind)).filter(entry => entry !== undefined);
}

/** What stands for a text, a list or a record that lacks. Nothing here knows what a number counts for. */
function emptyOf(shape: Shape) {
  if (shape === 't') return '';
  if (typeof shape === 'number') return fill({}, shape);
  return Array.isArray(shape) ? [] : undefined;
}

/** A record with what its type promises, whatever has come. */
function fill(record: Record<string, unknown>, shape: number) {
  for (const [name, kind, lack] of records[shape]) {
    // Some write an empty record where there is none.
    const isNone = lack && typeof kind === 'number' && isRecord(record[name]) && !Object.keys(record[name]).length;
    const found = isNone ? undefined : (read(record[name], kind) ?? (lack ? undefined : emptyOf(kind)));
    if (found !== undefined) record[name] = found;
    else if (lack === 'none' || record[name] !== null) delete record[name];
  }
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
  return fill(found, shape);
}
