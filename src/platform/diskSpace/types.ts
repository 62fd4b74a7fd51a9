/** In bytes; nothing where the system doesn't tell. */
export type GetDiskSpace = () => { total: number; free: number } | undefined;
