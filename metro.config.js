const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Folders of the project that are no part of the app, so that a change there doesn't disturb it.
const notTheApp = ['backend', 'dist', '\\.data'].map(folder => new RegExp(`^${__dirname}/${folder}/`));
config.resolver.blockList = [config.resolver.blockList, notTheApp].flat();

// The browser build has the build configuration written into a module, which the cache would keep after a change of it.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

module.exports = config;
