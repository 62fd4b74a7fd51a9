/** Nothing to do: a phone says nothing of what isn't drawn. */
export const ignoreHiddenLayouts = () => undefined;
