/** Of the installed app. Its scripts may be newer: theirs is `env.VERSION`. */
export type AppVersion = { version: string; build: number };
