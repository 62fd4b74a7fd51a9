/**
 * Keeps Android from mirroring the app for a user of a language that is written from right to left. The localization's
 * own setting may come after the first layout.
 */
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

module.exports = config =>
  withAndroidManifest(config, result => {
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(result.modResults).$, {
      'android:supportsRtl': 'false',
      // A library may say otherwise, which would end the build.
      'tools:replace': 'android:supportsRtl',
    });
    return result;
  });
