/** Packages that ship as ES modules or untranspiled React Native code. */
const transpiled = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  '@react-navigation',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  'react-native-svg',
  'immer',
  '@reduxjs/toolkit',
  'react-redux',
  'jotai',
  '@apollo/client',
  'is-plain-obj',
  'styled-components',
  '@lingui',
  '@messageformat',
  'date-fns',
  'firebase',
  '@firebase',
  'jose',
  '@dicebear',
  'graphql-yoga',
  '@graphql-yoga',
  '@graphql-tools',
  '@envelop',
  '@whatwg-node',
];

const app = {
  setupFiles: ['<rootDir>/src/test/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/src/test/setupAfterEnv.ts'],
  // Rooms are reached through it. The package's version for browsers leaves that to them.
  moduleNameMapper: { '^~/(.*)$': '<rootDir>/src/$1', '^ws$': '<rootDir>/node_modules/ws/index.js' },
  transformIgnorePatterns: [`node_modules/(?!(.*/)?(${transpiled.join('|')})/?)`],
  testEnvironmentOptions: { customExportConditions: ['require', 'react-native', 'browser'] },
};

module.exports = {
  testTimeout: 40_000,
  reporters: ['<rootDir>/scripts/quietReporter.js', 'summary'],
  projects: [
    { ...app, displayName: 'app', preset: 'jest-expo/ios', testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'] },
    { ...app, displayName: 'android', preset: 'jest-expo/android', testMatch: ['<rootDir>/src/App.test.tsx'] },
    {
      displayName: 'backend',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{backend,scripts}/**/*.test.ts'],
      transform: { '\\.[jt]s$': 'babel-jest' },
      transformIgnorePatterns: [`node_modules/(?!(${transpiled.join('|')})/)`],
    },
  ],
};
