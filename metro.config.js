const { spawn } = require('node:child_process');
const { watch } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
require('./conference/build');
require('./dev/shapes');
// Types also change while Metro runs.
watch(`${__dirname}/src/api`, () =>
  spawn(process.execPath, [`${__dirname}/dev/shapes.js`], { stdio: 'inherit' }),
).unref();

/**
 * Without its servers a release would ask the phone itself for everything, and open no links of its web sites; without
 * addresses of its own, mails for help would reach nobody.
 */
function expectSettings() {
  const kind = process.env.EXPO_PUBLIC_ENVIRONMENT === 'prod' ? ['', '_CN'] : ['_DEV'];
  const servers = ['VMX', 'LUMARIS', 'CHAT', 'WEB'].flatMap(server => kind.map(region => `${server}${region}_URL`));
  const others = ['ANNOTATION_URL', 'SHEET_MUSIC_SHOP_URL', 'BRAINTREE_SCRIPTS', 'SUPPORT_EMAIL', 'EXAM_SUPPORT_EMAIL'];
  const missing = [...servers, ...others].map(name => `EXPO_PUBLIC_${name}`).filter(name => !process.env[name]);
  if (missing.length) throw new Error(`A release needs settings of its own. Set in .env: ${missing.join(', ')}`);
}
// By this command Xcode and Gradle put together what an app carries that was built for release.
if (process.argv.includes('export:embed') && process.argv[process.argv.indexOf('--dev') + 1] === 'false')
  expectSettings();

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');
// Chinese texts stay as they are: escaped, each sign is twice as long.
config.transformer.minifierConfig.output.ascii_only = false;
module.exports = config;
