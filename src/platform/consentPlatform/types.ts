type Answers = { enabled: string[]; disabled: string[] };

/** What the user accepted and refused, by purpose or vendor id. */
export type Choices = { consent: Answers; legitimate_interest: Answers };

export type UserChoices = { purposes: Choices; vendors: Choices };

/** `global` holds what counts as accepted when both grounds are taken together. */
type Status = Choices & { global: { enabled: string[] } };

export type UserStatus = { purposes: Status; vendors: Status };

export type ConsentScreen = 'notice' | 'preferences';
