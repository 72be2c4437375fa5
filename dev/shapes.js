/* global __dirname, __filename */
// Writes src/api/shapes.js: what the app counts on in each answer, as the types beside it name it. Metro's and Jest's
// settings run this, which looks whether a type may have changed.
const { existsSync, readdirSync, statSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const src = join(__dirname, '..', 'src');
const api = join(src, 'api');
const file = join(api, 'shapes.js');

function readShapes() {
  const ts = require('typescript');
  const program = ts.createProgram([join(api, 'index.ts')], {
    strict: true,
    types: [],
    lib: ['lib.es2022.d.ts'],
    module: ts.ModuleKind.ESNext,
    moduleResolution: ts.ModuleResolutionKind.Bundler,
    moduleSuffixes: ['.web', ''],
    paths: { '@/*': [join(src, '*')] },
  });
  const types = program.getTypeChecker();
  const isPlain = type => Boolean(type.flags & ts.TypeFlags.Object) && !type.getCallSignatures().length;
  const fieldOf = (type, name) => types.getNonNullableType(types.getTypeOfSymbol(type.getProperty(name)));

  /** Each kind of record once, as the text of its fields. */
  const records = [];
  const numbers = new Map();

  /**
   * 't' for a text, 'n' for a number, 'id' for one that is an id, 'b' for true or false, a list around what it holds, a record's
   * number, or several of them of which the first counts that fits. Nothing where anything may stand.
   */
  function shapeOf(type) {
    if (type.flags & ts.TypeFlags.String) return 't';
    if (types.getBaseTypeOfLiteralType(type).flags & ts.TypeFlags.Number) return 'n';
    if (type.flags & ts.TypeFlags.Boolean) return 'b';
    if (types.isArrayType(type)) return [shapeOf(types.getTypeArguments(type)[0])].filter(shape => shape !== undefined);
    if (type.isUnion()) {
      const kinds = type.types.map(shapeOf);
      // What isn't a list stays as it comes beside a text. A list may come as a record, so that goes first.
      const isKnown = kinds.every(
        kind => Array.isArray(kind) || kind === 't' || (kind !== undefined && !kinds.includes('t')),
      );
      return isKnown ? { oneOf: kinds.sort(kind => (typeof kind === 'number' ? -1 : 1)) } : undefined;
    }
    if (!(type.isIntersection() ? type.types.every(isPlain) : isPlain(type))) return undefined;
    // A record within one of its own kind is taken as it comes.
    if (!numbers.has(type)) numbers.set(type, undefined).set(type, numberOf(fieldsOf(type)));
    return numbers.get(type);
  }
  /** Ids are named as numbers, also in lists. */
  const asId = shape => (shape === 'n' ? 'id' : Array.isArray(shape) ? shape.map(asId) : shape);
  const fieldsOf = record => {
    const fields = types.getPropertiesOfType(record).map(field => {
      const whole = types.getTypeOfSymbol(field);
      // Without null `unknown` would be a record.
      const type = whole.flags & ts.TypeFlags.Unknown ? whole : types.getNonNullableType(whole);
      const mayBeNull = whole.isUnion() && whole.types.some(({ flags }) => flags & ts.TypeFlags.Null);
      const mayLack = type !== whole || field.flags & ts.SymbolFlags.Optional;
      const shape = shapeOf(type);
      return [
        field.name,
        /ids?$|^key$/i.test(field.name) ? asId(shape) : shape,
        ...(mayBeNull ? ['null'] : mayLack ? ['none'] : []),
      ];
    });
    return fields.filter(([, shape]) => shape !== undefined);
  };
  const numberOf = fields => {
    const text = JSON.stringify(fields.sort());
    return records.includes(text) ? records.indexOf(text) : records.push(text) - 1;
  };

  const answers = {};
  for (const row of types.getExportsOfModule(types.getSymbolAtLocation(program.getSourceFile(join(api, 'index.ts'))))) {
    const type = types.getTypeOfSymbol(row);
    if (!type.getProperty('sends')) continue;
    const shape = shapeOf(types.getAwaitedType(type.getCallSignatures()[0].getReturnType()));
    if (typeof shape !== 'number' || records[shape] === '[]') continue;
    const path = fieldOf(fieldOf(type, 'sends'), 'path');
    for (const { value } of path.types ?? [path]) {
      const request = `${fieldOf(type, 'method').value} ${value}`;
      if ((answers[request] ?? shape) !== shape)
        throw new Error(`${request} has two answers: give ${row.name} the other type.`);
      answers[request] = shape;
    }
  }
  return `exports.answers = ${JSON.stringify(answers)};\nexports.records = [${records}];\n`;
}

const isOlder = source => statSync(source).mtimeMs > statSync(file).mtimeMs;
const sources = readdirSync(api).filter(name => name.endsWith('.ts'));
if (!existsSync(file) || [__filename, ...sources.map(name => join(api, name))].some(isOlder))
  writeFileSync(file, readShapes());
