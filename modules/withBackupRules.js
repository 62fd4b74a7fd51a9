/**
 * Android saves nothing of an app whose files take more than 25 MB, and a few downloaded films do. So its backup takes
 * only what can't be fetched again. A new phone that gets its data from the old one directly has no such limit.
 */
const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const included = `<include domain="file" path="SQLite/" />
    <include domain="sharedpref" path="." />`;

/** By the manifest's attribute that names them. */
const rules = {
  // From Android 12 on.
  dataExtractionRules: `<data-extraction-rules>
  <cloud-backup>
    ${included}
  </cloud-backup>
</data-extraction-rules>
`,
  fullBackupContent: `<full-backup-content>
    ${included}
</full-backup-content>
`,
};

const withRuleFiles = config =>
  withDangerousMod(config, [
    'android',
    result => {
      const folder = join(result.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      for (const [name, content] of Object.entries(rules)) {
        writeFileSync(join(folder, `${toFileName(name)}.xml`), `<?xml version="1.0" encoding="utf-8"?>\n${content}`);
      }
      return result;
    },
  ]);

/** Android's resources know no capitals. */
const toFileName = name => name.replace(/[A-Z]/g, letter => `_${letter.toLowerCase()}`);

module.exports = config =>
  withAndroidManifest(withRuleFiles(config), result => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(result.modResults);
    for (const name of Object.keys(rules)) application.$[`android:${name}`] = `@xml/${toFileName(name)}`;
    return result;
  });
