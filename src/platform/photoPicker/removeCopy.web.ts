/** Until then the page keeps the picture in its memory. */
export const removeCopy = (uri: string) => URL.revokeObjectURL(uri);
