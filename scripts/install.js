/**
 * Runs before `npm start` and `npm test`, so that both work straight after cloning: installs the packages when the lock
 * file has changed since the last time, then writes what is generated from the schema and the catalogues.
 */
const { execSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const { existsSync, readFileSync, writeFileSync } = require('node:fs');

const MARK = 'node_modules/.installed-for';
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).update(process.version).digest('hex');

if (!existsSync(MARK) || readFileSync(MARK, 'utf8') !== wanted) {
  console.log('Installing the packages. The first time takes a few minutes.');
  execSync('npm ci', { stdio: 'inherit' });
  writeFileSync(MARK, wanted);
}
try {
  execSync('npm run --silent generate', { stdio: 'pipe' });
} catch ({ stdout, stderr }) {
  // What it says while all is well would hide what matters.
  process.stderr.write(Buffer.concat([stdout, stderr]));
  process.exit(1);
}
