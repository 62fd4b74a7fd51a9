/** Nothing to do: a phone is one. */
export const behaveAsPhone = () => undefined;
