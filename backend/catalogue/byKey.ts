/** Entries by key. Asking for one that doesn't exist is a mistake in the content, found when the back end starts. */
export function byKey<Entry extends { id: string }>(kind: string, entries: Entry[]) {
  const entriesById = new Map(entries.map(entry => [entry.id, entry]));
  if (entriesById.size < entries.length) throw new Error(`Two ${kind} entries have the same key`);

  return {
    all: entries,
    find: (id: string) => entriesById.get(id),
    /** For what users keep: an entry may have left the catalogue since. */
    findAll: (ids: string[]) => ids.flatMap(id => entriesById.get(id) ?? []),
    get(id: string) {
      const entry = entriesById.get(id);
      if (!entry) throw new Error(`No ${kind} has the key "${id}"`);
      return entry;
    },
  };
}
