const allowed = /^<\/?(b|strong|i|em|u|br)\s*\/?>$/i;

/** For HTML that comes from anybody, such as a link's: leaves emphasis and line breaks, and of all else the words. */
export const keepPlainEmphasis = (html: string) => html.replace(/<[^>]*>?/g, tag => (allowed.test(tag) ? tag : ''));
