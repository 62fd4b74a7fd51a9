/** Phones need nothing more. */
export const spaceBar = {};
