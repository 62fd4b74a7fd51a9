/** Journeys in a real browser. `npm test` builds the app, starts its services and passes their addresses. */
module.exports = {
  rootDir: __dirname,
  testEnvironment: 'node',
  testMatch: ['<rootDir>/**/*.test.ts'],
  transform: { '\\.[jt]s$': 'babel-jest' },
  testTimeout: 90_000,
  maxWorkers: 4,
};
