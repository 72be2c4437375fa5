/* global __dirname */
// The page of a call is a bundle of its own, which the app carries as one text: page.js. Metro's and Jest's settings build it.
const { existsSync, readFileSync, writeFileSync } = require('node:fs');
const { buildSync } = require('esbuild');

// Plain ASCII: a single other sign would double the text in the phones' bundles.
const { outputFiles } = buildSync({
  absWorkingDir: __dirname,
  entryPoints: ['index.tsx', 'styles.css'],
  outdir: '.',
  bundle: true,
  minify: true,
  write: false,
  charset: 'ascii',
  jsx: 'automatic',
  target: ['chrome100', 'safari15'],
  loader: { '.png': 'dataurl' },
  // A sixth of React's size, so that slow phones join sooner.
  alias: { 'react/jsx-runtime': 'preact/jsx-runtime', react: 'preact/compat' },
});
const [script, styles] = ['.js', '.css'].map(kind => outputFiles.find(({ path }) => path.endsWith(kind)).text);

const html = `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<style>${styles}</style>
<body>
<script>var start = {start}</script>
<script>${script}</script>`;

const file = `${__dirname}/page.js`;
const page = `module.exports = ${JSON.stringify({ html })};\n`;
// Several builds may run at once.
if (!existsSync(file) || readFileSync(file, 'utf8') !== page) writeFileSync(file, page);
