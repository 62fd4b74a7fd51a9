/** Google Play hides an app from devices without what its permissions imply, unless the build names it as optional. */
const { withAndroidManifest } = require('expo/config-plugins');

module.exports = (config, features) =>
  withAndroidManifest(config, result => {
    const { manifest } = result.modResults;
    const optional = features.map(feature => ({
      $: { 'android:name': `android.hardware.${feature}`, 'android:required': 'false' },
    }));
    manifest['uses-feature'] = [...(manifest['uses-feature'] ?? []), ...optional];
    return result;
  });
