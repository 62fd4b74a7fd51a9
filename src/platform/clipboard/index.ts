import { setStringAsync } from 'expo-clipboard';

/** Fails where the browser keeps the clipboard to itself. */
export async function copyText(text: string) {
  await setStringAsync(text);
}
