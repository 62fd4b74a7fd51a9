import { getCalendars } from 'expo-localization';

/** The name of the device's time zone, such as "Europe/Paris". */
export const timeZone = () => getCalendars()[0].timeZone ?? undefined;
