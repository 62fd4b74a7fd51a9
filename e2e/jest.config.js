const { dirname } = require('node:path');

/**
 * Journeys in a real browser, and in `phone` on phones made of plain objects. `npm test` builds the app, starts its
 * services and passes their addresses.
 */
module.exports = {
  // The project's, where Babel finds its configuration.
  rootDir: dirname(__dirname),
  testEnvironment: 'node',
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
  transform: { '\\.[jt]s$': 'babel-jest' },
  testTimeout: 90_000,
  maxWorkers: 4,
  reporters: ['<rootDir>/scripts/quietReporter.js', 'summary'],
};
