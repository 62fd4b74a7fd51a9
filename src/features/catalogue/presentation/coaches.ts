import { i18n } from '~/core/translations/i18n';
import { getLocale } from '~/core/translations/locale';
import { capitalize } from '~/core/utils/text';

type Guest = { isGuest: boolean };

export const getSeparatedCoaches = <Coach extends Guest>(coaches: Coach[] | null | undefined) => ({
  professionals: (coaches ?? []).filter(({ isGuest }) => !isGuest),
  guests: (coaches ?? []).filter(({ isGuest }) => isGuest),
});

export function getAllCoachesWithProFirst<Coach extends Guest>(coaches: Coach[] | null | undefined) {
  const { professionals, guests } = getSeparatedCoaches(coaches);
  return {
    allCoachesWithProFirst: [...professionals, ...guests],
    nbProfessionals: professionals.length,
    nbGuests: guests.length,
  };
}

/** Introduces the names of the coaches of a content. */
export function getCoachesLabel(nbProfessionals: number, nbGuests: number) {
  if (nbGuests === 0) return i18n._('{nbProfessionals, plural, one {Coach:} other {Coaches:}}', { nbProfessionals });
  const professionals = i18n._('{nbProfessionals, plural, one {Coach} other {Coaches}}', { nbProfessionals });
  const guests = i18n._('{nbGuests, plural, one {Guest:} other {Guests:}}', { nbGuests });
  return `${professionals} & ${guests}`;
}

export const sortCoachesAlphabetically = <Coach extends { name: string }>(coaches: Coach[]) =>
  [...coaches].sort((one, other) => one.name.localeCompare(other.name, getLocale()));

/** "JEAN-LUC MARTIN" gives "Jean-Luc Martin". */
export const getCoachName = (name: string) => capitalize(name.toLowerCase());
