import { execFile } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { getScriptPath, type Os } from './openPhone';

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

function compile(script: string, ...flags: string[]) {
  const folder = dirname(
    require.resolve('hermes-compiler/package.json', { paths: [require.resolve('react-native/package.json')] }),
  );
  const compiler = join(folder, 'hermesc', compilers[process.platform] ?? '');
  return promisify(execFile)(compiler, ['-O0', ...flags, '-emit-binary', '-out', `${script}.hbc`, script]);
}

/** Newer syntax than the engine knows, also that of regular expressions, ends here. */
it.each<Os>(['android', 'ios'])('is a script that the engine of %s understands', async os => {
  await compile(getScriptPath(os), '-w');
});

/** The UI thread gets each worklet as a text, without what lies around it. Here, journeys call them where they stand. */
it.each<Os>(['android', 'ios'])('has no worklet that names what the UI thread of %s lacks', async os => {
  const texts = readFileSync(getScriptPath(os), 'utf8').matchAll(/_init_data = \{\s*code: ("(?:[^"\\]|\\.)*")/g);
  const worklets = Array.from(texts, ([, text]) => `(${JSON.parse(text)});`);
  expect(worklets.length).toBeGreaterThan(0);

  const globals = 'console, global, requestAnimationFrame, queueMicrotask, setTimeout, clearTimeout';
  const script = `${getScriptPath(os)}.worklets.js`;
  writeFileSync(script, [`var ${globals};`, ...worklets].join('\n'));
  await compile(script, '-strict', '-Werror=undefined-variable');
});
