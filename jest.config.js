const preset = require('jest-expo/web/jest-preset');
// A place whose clock isn't UTC's, or nobody would notice one time shown for the other.
process.env.TZ = 'Australia/Melbourne';
require('./conference/build');
require('./dev/shapes');

const code = '\\.[jt]sx?$';
const [babel, options] = preset.transform[code];

module.exports = {
  preset: 'jest-expo/web',
  // A busy computer takes longer to start the stand-in server.
  testTimeout: 20_000,
  setupFiles: ['<rootDir>/dev/jsdom.js'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1', '^@dev/(.*)$': '<rootDir>/dev/$1' },
  testPathIgnorePatterns: ['/node_modules/', '/dev/journeys/'],
  transform: { [code]: [babel, { ...options, plugins: [require.resolve('./dev/importInTests')] }] },
  transformIgnorePatterns: preset.transformIgnorePatterns.map(pattern =>
    pattern.replace('(?!(', '(?!(@shopify/flash-list|'),
  ),
};
