/** What a page says to the app. Undefined for what isn't the page's own. */
export function parseMessage<Message extends { type: string }>(text: string): Message | undefined {
  try {
    const message = JSON.parse(text);
    return typeof message?.type === 'string' ? message : undefined;
  } catch {
    return undefined;
  }
}
