const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Writes the ids by which the push service for phones without Google's services knows the app. */
module.exports = (config, { appId = '', appKey = '', appSecret = '' }) =>
  withAndroidManifest(config, manifest => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const ids = { PUSH_APPID: appId, PUSH_APPKEY: appKey, PUSH_APPSECRET: appSecret };
    for (const [name, value] of Object.entries(ids))
      AndroidConfig.Manifest.addMetaDataItemToMainApplication(app, name, value);
    return manifest;
  });
