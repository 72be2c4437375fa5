import type { Row } from './endpoint';
import { answers, records, type Shape } from './shapes';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isText = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** Some servers write numbers as texts, such as "1,250.00", or 0 and 1 as false and true. */
function asNumber(value: unknown) {
  if (typeof value === 'boolean') return Number(value);
  const number = typeof value === 'string' ? Number(value.replace(/,(?=\d{3}\b)/g, '')) : NaN;
  return isNaN(number) ? value : number;
}

/** Some write a list as a record, such as once its places have gaps. */
const asList = (value: unknown) => (isRecord(value) ? Object.values(value) : value);

function fits(value: unknown, shape: Shape): boolean {
  if (shape === 'n') return (value ?? '') !== '';
  if (shape === 't') return isText(value);
  if (typeof shape === 'number') return isRecord(value);
  return 'oneOf' in shape ? shape.oneOf.some(kind => fits(value, kind)) : Array.isArray(asList(value));
}

/** What the types promise, whatever has come: texts are texts, lists lists and records records, also within others. */
function complete(value: unknown, shape: Shape): unknown {
  if (shape === 'n') return asNumber(value);
  if (shape === 't') return isText(value) ? String(value) : '';
  if (typeof shape === 'object' && 'oneOf' in shape) {
    const found = shape.oneOf.find(kind => fits(value, kind));
    return found === undefined ? value : complete(value, found);
  }
  if (typeof shape !== 'number') {
    const [kind] = shape;
    const list = asList(value);
    if (!Array.isArray(list)) return [];
    return kind === undefined ? list : list.filter(entry => fits(entry, kind)).map(entry => complete(entry, kind));
  }
  const record = isRecord(value) ? value : {};
  for (const [name, kind, lack] of records[shape])
    // Nothing here knows what a number counts for that lacks.
    if ((!lack && kind !== 'n') || fits(record[name], kind)) record[name] = complete(record[name], kind);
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
