const { writeFileSync } = require('node:fs');
const { DefaultReporter } = require('@jest/reporters');

/** One line for each file that passes: what it has logged is shown only when one of its tests has failed. */
module.exports = class QuietReporter extends DefaultReporter {
  printTestFileHeader(path, config, result) {
    const hasFailed = result.numFailingTests > 0 || result.testExecError;
    super.printTestFileHeader(path, config, hasFailed ? result : { ...result, console: undefined });
  }

  /** `scripts/test.ts` adds up several runs. */
  onRunComplete(contexts, results) {
    super.onRunComplete(contexts, results);
    if (process.env.TEST_RESULTS) writeFileSync(process.env.TEST_RESULTS, JSON.stringify(results));
  }
};
