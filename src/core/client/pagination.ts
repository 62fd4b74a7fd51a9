import type { FieldMergeFunctionOptions, FieldPolicy } from '@apollo/client/cache';
import { valueAt } from './valueAt';

type List = readonly unknown[];
type Arguments = FieldMergeFunctionOptions['args'];
type MergeOptions = Pick<FieldMergeFunctionOptions, 'args' | 'canRead' | 'toReference' | 'extensions'>;

/** Comes with the answers to what screens show: `usePaginatedQuery` asks for the pages behind a list's first one, too. */
export const keepsNextPages = { keepsNextPages: true };

/** The same list asked with another limit or other filters is another list. */
const keyArgs = (args: Arguments) =>
  Object.keys(args ?? {})
    .filter(name => name !== 'offset')
    .sort();

/** Keeps the first of each. Entries without a key can't be told apart, so they all stay. */
function withoutDuplicates(list: List, keyPath: string) {
  const known = new Set<unknown>();
  return list.filter(entry => {
    const key = valueAt(entry, keyPath.split('.'));
    if (key === undefined) return true;
    if (known.has(key)) return false;
    known.add(key);
    return true;
  });
}

function mergePage(allStored: List = [], page: List, options: MergeOptions, keyPath: string) {
  const { args, canRead, toReference, extensions } = options;
  const path = keyPath.split('.');
  // Readers don't see what was evicted, so they don't count it in the offset.
  const stored = allStored.filter(entry => {
    const id = valueAt(entry, path);
    return typeof id !== 'string' || canRead(toReference(id));
  });
  const offset = Number(args?.offset ?? 0);
  if (offset === 0 && !extensions?.keepsNextPages) return page;
  const start = Math.min(offset, stored.length);
  const isLast = page.length !== args?.limit;
  const next = isLast ? [] : stored.slice(start + page.length);
  return withoutDuplicates([...stored.slice(0, start), ...page, ...next], keyPath);
}

/** A list that is loaded page by page. `keyPath` tells what makes two entries the same: their own identity by default. */
export function offsetLimitPagination(keyPath = '__ref'): FieldPolicy<List> {
  return { keyArgs, merge: (stored, page, options) => mergePage(stored, page, options, keyPath) };
}

/** The same for a list that is in the field `results` of the value, beside counts that follow the newest page. */
export function offsetLimitNestedFieldPagination(keyPath = '__ref'): FieldPolicy<{ results?: List }> {
  return {
    keyArgs,
    merge: (stored, page, options) => ({
      ...page,
      // Some ask for nothing but a count.
      results: page.results && mergePage(stored?.results, page.results, options, keyPath),
    }),
  };
}
