const { getDefaultConfig } = require('expo/metro-config');
require('./conference/build');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');
// Chinese texts stay as they are: escaped, each sign is twice as long.
config.transformer.minifierConfig.output.ascii_only = false;
module.exports = config;
