/** Browsers read a page aloud, hyphenate and offer to translate it by this. */
export function setPageLanguage(locale: string) {
  document.documentElement.lang = locale;
}
