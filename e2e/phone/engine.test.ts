import { execFile } from 'node:child_process';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { getScriptPath, type Os } from './openPhone';

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** Newer syntax than the engine knows, also that of regular expressions, ends here. */
it.each<Os>(['android', 'ios'])('is a script that the engine of %s understands', async os => {
  const folder = dirname(
    require.resolve('hermes-compiler/package.json', { paths: [require.resolve('react-native/package.json')] }),
  );
  const compiler = join(folder, 'hermesc', compilers[process.platform] ?? '');
  const script = getScriptPath(os);
  await promisify(execFile)(compiler, ['-O0', '-w', '-emit-binary', '-out', `${script}.hbc`, script]);
});
