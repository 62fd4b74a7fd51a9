/** Phones need nothing more. */
export const tabKeys = {};
export const radioKeys = {};
export const calendarKeys = {};
