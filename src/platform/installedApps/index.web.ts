/** A browser doesn't tell. */
export const hasAppFor = async (_scheme: string) => false;
