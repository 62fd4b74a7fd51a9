/** A file on the device, as variables of GraphQL operations hold it. */
export type LocalFile = { uri: string; name: string; type: string };

/** What a form takes for the file. */
export type ToFormFile = (file: LocalFile) => Promise<Blob>;
