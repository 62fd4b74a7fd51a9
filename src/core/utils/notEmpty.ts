/** False for nothing and for the empty text: filters lists. */
export const notEmpty = <Value>(value: Value | null | undefined): value is Value =>
  value !== null && value !== undefined && value !== '';
