/** Nothing to do: a phone's screen reader goes by the system's language. */
export const setPageLanguage = (_locale: string) => undefined;
