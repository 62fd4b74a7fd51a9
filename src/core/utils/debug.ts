/** What features tell of their doings, each text beginning with the feature's tag. Print the arguments to listen. */
export function debug(_message: string, ..._values: unknown[]) {}
