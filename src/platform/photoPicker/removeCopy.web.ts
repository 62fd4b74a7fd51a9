/** Until then the page keeps the picture in its memory. */
export const removeCopy = (uri: string) => URL.revokeObjectURL(uri);

/** They ended with the page. */
export const removeLeftCopies = () => {};
