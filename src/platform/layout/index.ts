/** Nothing to do: a phone is one. */
export const behaveAsPhone = () => undefined;

/** It takes them off the screen by itself. */
export const coveredTabStyle = undefined;
