import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { ModuleKind, ScriptTarget, transpileModule } from 'typescript';
import { removeMissingBuiltIns } from '../../src/test/removeMissingBuiltIns';

/** A world of its own for a script, with the built-ins of the phones' engine. */
export function createRealm() {
  // The engine has these, a bare realm of Node.js hasn't.
  const context = createContext({ atob, btoa, TextEncoder });
  const run = (source: string, filename: string) => runInContext(source, context, { filename });
  removeMissingBuiltIns(run('globalThis', 'realm'));

  /** Gives what a module exports that runs in there, as do those that it imports by their relative paths. */
  function load(path: string) {
    const { outputText } = transpileModule(readFileSync(`${path}.ts`, 'utf8'), {
      compilerOptions: { module: ModuleKind.CommonJS, target: ScriptTarget.ES2022 },
    });
    const exports = {};
    run(`(function (exports, require) {${outputText}\n})`, `${path}.ts`)(exports, requireFrom(dirname(path)));
    return exports;
  }
  const loaded = new Map<string, object>();
  const requireFrom = (folder: string) => (name: string) => {
    const path = join(folder, name);
    const exports = loaded.get(path) ?? load(path);
    loaded.set(path, exports);
    return exports;
  };
  return { run, load };
}
