/**
 * Cuts one page out of a list; without an offset it starts at the first entry, and without a limit
 * it runs to the end.
 */
type Paging = { limit?: number | null; offset?: number | null };

export function page<Entry>(entries: Entry[], { limit, offset }: Paging) {
  const start = offset ?? 0;
  return entries.slice(start, start + (limit ?? entries.length));
}
