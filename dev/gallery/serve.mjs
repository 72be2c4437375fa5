// Shows the components in their states: node dev/gallery/serve.mjs [port] [more for expo start]
// Expo's own server bundles the app; this one stands before it and puts the gallery in the app's place.
import { spawn } from 'node:child_process';
import { createServer, request } from 'node:http';
import { env, installPackages, root } from '../setup.mjs';

await installPackages();

const port = Number(process.argv[2] ?? 8310);
const inner = port + 1;
const expo = spawn('expo', ['start', '--port', String(inner), ...process.argv.slice(3)], {
  cwd: root,
  stdio: ['ignore', 'inherit', 'inherit'],
  env,
});
expo.on('exit', code => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => expo.kill());

createServer((incoming, outgoing) => {
  const isPage = /^\/(\?|$)/.test(incoming.url);
  const headers = { ...incoming.headers, host: `localhost:${inner}` };
  const passed = request(
    { port: inner, path: incoming.url, method: incoming.method, headers: isPage ? { accept: 'text/html' } : headers },
    async answer => {
      if (!isPage) return answer.pipe(outgoing.writeHead(answer.statusCode, answer.headers));
      const page = (await answer.toArray()).join('');
      outgoing
        .writeHead(answer.statusCode, { 'content-type': 'text/html' })
        .end(page.replace('/index.ts.bundle', '/dev/gallery/index.bundle'));
    },
  );
  passed.on('error', () => outgoing.writeHead(503).end('Not ready yet, reload in a moment.'));
  incoming.pipe(passed);
}).listen(port, () => console.log(`Gallery: http://localhost:${port}`));
