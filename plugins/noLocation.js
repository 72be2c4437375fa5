const { withGradleProperties, withPodfile } = require('expo/config-plugins');

const podSetting = "ENV['ONESIGNAL_DISABLE_LOCATION'] = 'true'\n";

/** Leaves out the part of the push service that finds out where the phone is. The stores ask for a reason as soon as it is there. */
module.exports = config =>
  withPodfile(
    withGradleProperties(config, gradle => {
      const key = 'onesignal.disableLocation';
      gradle.modResults = [
        ...gradle.modResults.filter(line => line.key !== key),
        { type: 'property', key, value: 'true' },
      ];
      return gradle;
    }),
    podfile => {
      const { contents } = podfile.modResults;
      if (!contents.startsWith(podSetting)) podfile.modResults.contents = podSetting + contents;
      return podfile;
    },
  );
