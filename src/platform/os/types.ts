export type OS = 'android' | 'ios';
