const units = { Mo: 2 ** 20, Go: 2 ** 30 };

/** "12.50% (256/2048 Mo)", or the total alone where the system doesn't tell what is used. */
export function formatUsage(used: number | undefined, total: number | undefined, unit: keyof typeof units) {
  if (!total) return undefined;
  const format = (bytes: number) => (bytes / units[unit]).toFixed(0);
  if (used === undefined) return `${format(total)} ${unit}`;
  return `${((100 * used) / total).toFixed(2)}% (${format(used)}/${format(total)} ${unit})`;
}
