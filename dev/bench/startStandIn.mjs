import { spawn } from 'node:child_process';
import { env, root } from '../setup.mjs';

/** A stand-in server of its own on a free port, which may also serve the browser build in `site`. */
export async function startStandIn(site = '') {
  const server = spawn(
    'node',
    ['--import', './dev/resolve.mjs', '--disable-warning=ExperimentalWarning', 'dev/server/index.ts'],
    { cwd: root, env: { ...env, STAND_IN_SITE: site, STAND_IN_PORT: '0' } },
  );
  const port = await new Promise((found, reject) => {
    server.stdout.on('data', output => {
      const port = /on port (\d+)/.exec(String(output));
      if (port) found(port[1]);
    });
    server.stderr.on('data', output => console.error(String(output)));
    server.on('exit', code => reject(new Error(`The stand-in server ended with ${code}.`)));
  });
  return { address: `http://localhost:${port}`, close: () => server.kill() };
}
