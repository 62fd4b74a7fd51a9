/** Every word begins with a capital letter, also after a hyphen: "Éclair Au Chocolat-Noir". */
export const capitalize = (text: string) => text.replace(/(^|[\s-])[a-zà-ü]/g, start => start.toUpperCase());

export const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** A capital letter, then small ones: "ÉTÉ" gives "Été". */
export const toFirstUpperCase = (text: string) => capitalizeFirstLetter(text.toLowerCase());

const ligatures: Record<string, string> = { œ: 'oe', Œ: 'Oe', æ: 'ae', Æ: 'Ae' };

/** "Œufs brouillés" gives "Oeufs brouilles". */
export const removeAccents = (text: string) =>
  text
    .replace(/[œŒæÆ]/g, ligature => ligatures[ligature])
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '');

/** Digits as Arabic and Persian keyboards write them become those that the app reads. */
export const toLatinDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, digit => String(digit.charCodeAt(0) % 16));
