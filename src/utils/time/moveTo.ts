import { runInThisContext } from 'node:vm';

/** For tests: carries the phone to another time zone until the test is done. Tests see a copy of `process`, hence the way round. */
export const moveTo = (zone: string) => {
  runInThisContext(`process.env.TZ = '${zone}'`);
};

const home = runInThisContext('process.env.TZ') as string | undefined;
const moveBack = () => {
  if (home) moveTo(home);
  else runInThisContext('delete process.env.TZ');
};
afterEach(moveBack);
afterAll(moveBack);
