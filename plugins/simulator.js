const { withXcodeProject } = require('expo/config-plugins');

const setting = '"EXCLUDED_ARCHS[sdk=iphonesimulator*]"';

/**
 * Lets the app start in simulators. Alipay's library excludes the processor that all of today's have, from the time when it
 * had no part for it. What a target says itself comes before what its libraries say.
 */
module.exports = config =>
  withXcodeProject(config, project => {
    for (const { buildSettings } of Object.values(project.modResults.pbxXCBuildConfigurationSection()))
      if (buildSettings?.PRODUCT_BUNDLE_IDENTIFIER) buildSettings[setting] = '""';
    return project;
  });
