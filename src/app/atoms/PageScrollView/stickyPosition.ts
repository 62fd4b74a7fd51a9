/** Browsers keep an element in sight by themselves. On phones it has to follow the scrolling. */
export const stickyPosition: 'relative' | 'sticky' = 'relative';
