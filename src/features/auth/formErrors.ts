/** Where a message of an auth form stands: above the whole form, or under its field. */
type InputField = 'GLOBAL' | 'GENDER' | 'FIRST_NAME' | 'EMAIL' | 'PASSWORD';

/** No entry, no error. */
export type FormErrors = { [Field in InputField]?: string };
