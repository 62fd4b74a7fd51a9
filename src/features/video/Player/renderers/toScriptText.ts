/** A text as it stands in a page's script, where it can end neither its quotes nor the script. */
export const toScriptText = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c');
