/** Where a message of an auth form stands: under its field, or above the whole form. */
export const InputFields = {
  GLOBAL: 'GLOBAL',
  GENDER: 'GENDER',
  FIRST_NAME: 'FIRST_NAME',
  EMAIL: 'EMAIL',
  PASSWORD: 'PASSWORD',
} as const;
export type InputFields = (typeof InputFields)[keyof typeof InputFields];

/** No entry, no error. */
export type FormErrors = { [Field in InputFields]?: string };
