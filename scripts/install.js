/**
 * Runs before `npm start` and `npm test`, so that both work straight after cloning: installs the packages when the lock
 * file has changed since the last time, then writes what is generated from the schema and the catalogues.
 */
const { execSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const { existsSync, readFileSync, writeFileSync } = require('node:fs');

const MARK = 'node_modules/.installed-for';
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).update(process.version).digest('hex');
const run = command => execSync(command, { stdio: 'inherit' });

if (!existsSync(MARK) || readFileSync(MARK, 'utf8') !== wanted) {
  console.log('Installing the packages. The first time takes a few minutes.');
  run('npm ci');
  writeFileSync(MARK, wanted);
}
run('npm run --silent generate');
