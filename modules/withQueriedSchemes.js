/** Both systems answer whether another app is installed only for schemes that the build names. */
const { withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

module.exports = function withQueriedSchemes(config, schemes) {
  const withIos = withInfoPlist(config, result => {
    result.modResults.LSApplicationQueriesSchemes = [
      ...new Set([...(result.modResults.LSApplicationQueriesSchemes ?? []), ...schemes]),
    ];
    return result;
  });
  return withAndroidManifest(withIos, result => {
    const { manifest } = result.modResults;
    const intent = schemes.map(scheme => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [...(manifest.queries ?? []), { intent }];
    return result;
  });
};
