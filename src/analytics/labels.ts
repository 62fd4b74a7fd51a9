import { removeAccents } from '~/core/utils/text';

/** "Poulet rôti aux herbes" becomes "pouletRotiAuxHerbes". */
function toCamelCase(text: string) {
  const plain = removeAccents(text).replace(/['’]/g, '');
  const words = plain.match(/[A-Z]+[a-z]*|[a-z]+|\d+/g) ?? [];
  return words
    .map(word => word.toLowerCase())
    .map((word, index) => (index === 0 ? word : word.charAt(0).toUpperCase() + word.slice(1)))
    .join('');
}

/** The form in which names of contents are sent. Most take 30 characters. */
export const adaptLabelForAnalytics = (label: string, maxLength: number) => toCamelCase(label).slice(0, maxLength);

/** A search text as it is sent. */
export const normalizeQuery = (query: string) => query.trim().toLowerCase().slice(0, 100);

/** A name shortened for a list of names in one property. */
export const normalizeContentName = (name: string, maxLength = 20) => name.replace(/[\s:-]/g, '').slice(0, maxLength);
