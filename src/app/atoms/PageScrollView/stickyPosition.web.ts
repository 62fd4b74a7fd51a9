export const stickyPosition: 'relative' | 'sticky' = 'sticky';
