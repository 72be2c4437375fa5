// npm start: the stand-in server and the app, ready to use in a browser.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { env, installPackages, root } from './setup.mjs';

await installPackages();

const port = process.env.PORT ?? '8081';
const serverPort = process.env.STAND_IN_PORT ?? '4180';

for (const [setting, wanted] of Object.entries({ PORT: port, STAND_IN_PORT: serverPort })) {
  const probe = createServer().listen(wanted);
  await once(probe, 'listening').catch(() => {
    console.error(`Port ${wanted} is taken, maybe by another npm start. End that, or name a free port in ${setting}.`);
    process.exit(1);
  });
  probe.close();
}

const start = (command, args, more) =>
  spawn(command, args, {
    cwd: root,
    env: { ...env, ...more },
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  });
const server = start(
  'node',
  [
    // Starts it anew when a file that it uses changes.
    '--watch',
    '--watch-preserve-output',
    '--import',
    './dev/resolve.mjs',
    '--disable-warning=ExperimentalWarning',
    'dev/server/index.ts',
  ],
  { STAND_IN_PORT: serverPort },
);
const app = start('expo', ['start', '--port', port], { EXPO_PUBLIC_STAND_IN_PORT: serverPort, CI: '' });

const stop = code => {
  server.kill();
  app.kill();
  process.exit(code ?? 0);
};
for (const child of [server, app]) child.on('exit', stop);
process.on('SIGINT', () => stop());
process.on('SIGTERM', () => stop());

// Metro answers once it can build; asking for the page also gets the first build going.
const address = `http://localhost:${port}`;
while (
  !(await fetch(address).then(
    answer => answer.ok,
    () => false,
  ))
)
  await new Promise(resolve => setTimeout(resolve, 500));
console.log(`
The app runs at ${address}

  Student   student@example.com   music123
  Teacher   teacher@example.com   music123
  Admin     admin@example.com     music123
  Support   support@example.com   music123

People who answer you:   http://localhost:${serverPort}/stand-in/
Mail that the app sends: http://localhost:${serverPort}/stand-in/mail
`);
