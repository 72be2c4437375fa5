// iPhones get their pushes elsewhere.
module.exports = { dependencies: { 'react-native-getui': { platforms: { ios: null } } } };
