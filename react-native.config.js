module.exports = {
  dependencies: {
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
