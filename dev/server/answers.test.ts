/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import * as api from '@/api';
import type { Row } from '@/api/endpoint';
import './answers';
import { isAnswered } from './answer';

const src = join(__dirname, '../../src');
const endpoints: Record<string, unknown> = { ...api };
const rows = Object.entries(endpoints).filter(([, row]) => typeof row === 'function' && 'path' in row);

/** What the app's code takes from `src/api`, without its types. */
function usedOf(file: string) {
  const text = readFileSync(file, 'utf8');
  return [...text.matchAll(/^import (?:\* as (\w+)|\{([^}]*)\}) from '@\/api\b/gm)].flatMap(([, space, names]) =>
    space
      ? [...text.matchAll(new RegExp(`\\b${space}\\.(\\w+)`, 'g'))].map(([, name]) => name)
      : names.split(',').map(name => name.trim().split(' ')[0]),
  );
}

test('every endpoint that the app calls has an answer', () => {
  const used = readdirSync(src, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.|^api\b/.test(file))
    .flatMap(file => usedOf(join(src, file)));
  // A function that chooses between endpoints names them.
  const isCalled = (name: string) =>
    used.some(one => one === name || new RegExp(`\\b${name}\\b`).test(String(endpoints[one])));
  expect(rows.filter(([name, row]) => isCalled(name) && !isAnswered(row as Row)).map(([name]) => name)).toEqual([]);
});

test('every file of answers is imported', () => {
  const files = readdirSync(join(__dirname, 'answers')).filter(file => file !== 'index.ts');
  const index = readFileSync(join(__dirname, 'answers/index.ts'), 'utf8');
  expect(files.filter(file => !index.includes(`'./${file.replace('.ts', '')}'`))).toEqual([]);
});
