import type { Outside } from './outside';
import { SharedObject } from './unknown';

type Value = string | number | undefined;
type Result = { columns: string[]; rows: Value[][]; changes?: number };

/** The only database that the app opens is the package's key-value store. */
export function createSqlite({ storage }: Outside) {
  const keys = () => [...storage.keys()];
  const statements: [RegExp, (...values: string[]) => Result][] = [
    [/^CREATE TABLE/, () => ({ columns: [], rows: [] })],
    [/^PRAGMA user_version = /, () => ({ columns: [], rows: [] })],
    [/^PRAGMA user_version$/, () => ({ columns: ['user_version'], rows: [[0]] })],
    [/^PRAGMA table_info/, () => ({ columns: ['name'], rows: [['key'], ['value']] })],
    [/^SELECT value .* WHERE/, key => ({ columns: ['value'], rows: storage.has(key) ? [[storage.get(key)]] : [] })],
    [/^SELECT key FROM storage$/, () => ({ columns: ['key'], rows: keys().map(key => [key]) })],
    [
      /^INSERT INTO storage/,
      (key, value) => {
        storage.set(key, value);
        return { columns: [], rows: [], changes: 1 };
      },
    ],
    [/^DELETE .* WHERE/, key => ({ columns: [], rows: [], changes: Number(storage.delete(key)) })],
    [
      /^DELETE FROM storage$/,
      () => {
        storage.clear();
        return { columns: [], rows: [] };
      },
    ],
    [/^(BEGIN|COMMIT|ROLLBACK)/, () => ({ columns: [], rows: [] })],
  ];
  function run(source: string, values: string[] = []) {
    const text = source.replace(/\s+/g, ' ').replace(/;$/, '').trim();
    const answer = statements.find(([pattern]) => pattern.test(text))?.[1];
    if (!answer) throw new Error(`The phone's database doesn't know: ${text}`);
    return answer(...values);
  }

  class NativeStatement extends SharedObject {
    source = '';
    private result: Result = { columns: [], rows: [] };
    private position = 0;

    runSync(_database: unknown, values: Record<string, unknown>) {
      this.result = run(this.source, Object.values(values).map(String));
      this.position = 1;
      const { rows, changes = 0 } = this.result;
      return { lastInsertRowId: 0, changes, firstRowValues: rows[0] ?? [] };
    }
    stepSync() {
      const row = this.result.rows[this.position];
      this.position += 1;
      return row;
    }
    getAllSync = () => this.result.rows.slice(1);
    getColumnNamesSync = () => this.result.columns;
    resetSync() {}
    finalizeSync() {}
    runAsync = async (database: unknown, values: Record<string, unknown>) => this.runSync(database, values);
    stepAsync = async () => this.stepSync();
    getAllAsync = async () => this.getAllSync();
    getColumnNamesAsync = async () => this.getColumnNamesSync();
    resetAsync = async () => {};
    finalizeAsync = async () => {};
  }

  class NativeDatabase extends SharedObject {
    initSync() {}
    initAsync = async () => {};
    isInTransactionSync = () => false;
    isInTransactionAsync = async () => false;
    execSync = (source: string) => void run(source);
    execAsync = async (source: string) => void run(source);
    prepareSync = (statement: NativeStatement, source: string) => Object.assign(statement, { source });
    prepareAsync = async (statement: NativeStatement, source: string) => void this.prepareSync(statement, source);
    closeSync() {}
    closeAsync = async () => {};
  }

  return {
    NativeDatabase,
    NativeStatement,
    defaultDatabaseDirectory: '/data',
    ensureDatabasePathExistsSync() {},
    ensureDatabasePathExistsAsync: async () => {},
    bundledExtensions: {},
  };
}
