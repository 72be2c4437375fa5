const { spawn } = require('node:child_process');
const { watch } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

/** Has a script write its .js file from the others of a folder; anew whenever these change while Metro runs. */
function keepWritten(script, folder) {
  require(script);
  let run;
  watch(`${__dirname}/${folder}`, { recursive: true, persistent: false }, (_, file) => {
    if (file?.endsWith('.js')) return;
    run?.kill();
    run = spawn(process.execPath, [require.resolve(script)], { stdio: 'inherit' });
  });
}
keepWritten('./conference/build', 'conference');
keepWritten('./dev/shapes', 'src/api');

/**
 * Without its servers a release would ask the phone itself for everything, and open no links of its web sites; without
 * addresses of its own, mails for help would reach nobody. Without a version one for the stores would be 1.0.0, which the
 * server shuts out as too old.
 */
function expectSettings() {
  const isForStores = process.env.EXPO_PUBLIC_ENVIRONMENT === 'prod';
  const kind = isForStores ? ['', '_CN'] : ['_DEV'];
  const servers = ['VMX', 'LUMARIS', 'CHAT', 'WEB'].flatMap(server => kind.map(region => `${server}${region}_URL`));
  const others = ['ANNOTATION_URL', 'SHEET_MUSIC_SHOP_URL', 'BRAINTREE_SCRIPTS', 'SUPPORT_EMAIL', 'EXAM_SUPPORT_EMAIL'];
  const names = [...servers, ...others].map(name => `EXPO_PUBLIC_${name}`);
  if (isForStores) names.push('APP_VERSION', 'BUILD_NUMBER');
  const missing = names.filter(name => !process.env[name]);
  if (missing.length)
    throw new Error(
      `A release needs settings of its own. Set in .env and run "npx expo prebuild" again: ${missing.join(', ')}`,
    );
}
// By this command Xcode and Gradle put together what an app carries that was built for release.
if (process.argv.includes('export:embed') && process.argv[process.argv.indexOf('--dev') + 1] === 'false')
  expectSettings();

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');
// Chinese texts stay as they are: escaped, each sign is twice as long.
config.transformer.minifierConfig.output.ascii_only = false;
module.exports = config;
