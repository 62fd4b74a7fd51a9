/**
 * Takes away what Node.js has and the phones' engine hasn't, so that code which uses it breaks here too. (Regular
 * expressions with the `v` flag can't be taken away; `e2e/phone` finds them.)
 */
export function removeMissingBuiltIns(realm: typeof globalThis) {
  const iterators = Object.getPrototypeOf(Object.getPrototypeOf(new realm.Array()[Symbol.iterator]()));
  const missing: [object, string[]][] = [
    [realm, ['Atomics', 'FinalizationRegistry', 'Iterator', 'SharedArrayBuffer', 'WebAssembly']],
    [realm.Array, ['fromAsync']],
    [realm.Array.prototype, ['toSorted']],
    [realm.Map, ['groupBy']],
    [realm.Object, ['groupBy']],
    [iterators, ['drop', 'every', 'filter', 'find', 'flatMap', 'forEach', 'map', 'reduce', 'some', 'take', 'toArray']],
    [realm.Intl, ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter']],
    [realm.Intl, ['supportedValuesOf']],
    [realm.Intl.DateTimeFormat.prototype, ['formatRange', 'formatRangeToParts']],
    [realm.Intl.NumberFormat.prototype, ['formatRange', 'formatRangeToParts']],
  ];
  for (const [owner, names] of missing) {
    for (const name of names) Reflect.deleteProperty(owner, name);
  }
}
