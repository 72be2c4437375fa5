module.exports = {
  dependencies: {
    // Only an iPhone's videos need it.
    'react-native-compressor': { platforms: { android: null } },
    'react-native-nitro-modules': { platforms: { android: null } },
    'react-native-getui': {
      platforms: {
        // It would write the texts of all pushes into the phone's log.
        android: { packageInstance: 'new GetuiPackage(false)' },
        // iPhones get their pushes elsewhere.
        ios: null,
      },
    },
  },
};
