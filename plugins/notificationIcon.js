const { copyFileSync, mkdirSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Puts the sign that Android shows beside a notification where the push service looks for it. */
module.exports = (config, file) =>
  withDangerousMod(config, [
    'android',
    android => {
      const { projectRoot, platformProjectRoot } = android.modRequest;
      const folder = join(platformProjectRoot, 'app/src/main/res/drawable-xxxhdpi');
      mkdirSync(folder, { recursive: true });
      copyFileSync(join(projectRoot, file), join(folder, 'ic_stat_onesignal_default.png'));
      return android;
    },
  ]);
