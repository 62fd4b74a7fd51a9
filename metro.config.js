const path = require('node:path');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const answerForWebApp = require('./scripts/webAppPages');

const config = getDefaultConfig(__dirname);

// Folders of the project that are no part of the app, so that a change there doesn't disturb it.
const here = __dirname.replace(/[^\w/]/g, '\\$&');
const notTheApp = ['backend', 'dist', '\\.data'].map(folder => new RegExp(`^${here}/${folder}/`));
config.resolver.blockList = [config.resolver.blockList, notTheApp].flat();

// The browser build has the build configuration written into a module, which the cache would keep after a change of it.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// The kit's sheet and the bench's empty screen are built like the app, from another first file.
const { APP_ENTRY, ANIMATIONS_IN_SCRIPT } = process.env;
const replaced = {
  ...(APP_ENTRY && { './src/index.ts': path.resolve(APP_ENTRY) }),
  // Animations run in the script on the phone of the journeys (`e2e/phone`), which has no native side.
  ...(ANIMATIONS_IN_SCRIPT && { 'react-native-worklets': require.resolve('react-native-worklets/src/mock.ts') }),
};
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, replaced[name] ?? name, platform);

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.server.enhanceMiddleware = answerForWebApp;

module.exports = config;
