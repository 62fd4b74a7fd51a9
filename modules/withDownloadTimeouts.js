/**
 * On Android the downloader takes a server that falls silent for an interruption of its own, and never tells. Without
 * its catch for those, the next one sees that nobody has interrupted it, and tells the error.
 */
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const SOURCE =
  'node_modules/@kesha-antonov/react-native-background-downloader/android/src/main/java/com/eko/ResumableDownloader.kt';

const wrongCatch = / catch \(e: java\.io\.InterruptedIOException\) \{.*?\n {4}\}(?= catch \(e: Exception\))/s;
const MARK = ' /* Timeouts are errors */';

module.exports = config =>
  withDangerousMod(config, [
    'android',
    result => {
      const file = join(result.modRequest.projectRoot, SOURCE);
      const source = readFileSync(file, 'utf8');
      if (source.includes(MARK)) return result;
      if (!wrongCatch.test(source)) throw new Error('The downloader has changed: see how it tells timeouts now');
      writeFileSync(file, source.replace(wrongCatch, MARK));
      return result;
    },
  ]);
