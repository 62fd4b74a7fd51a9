import { setupI18n } from '@lingui/core';
import './pluralRules';

/** The app's texts in the active language. Until a catalogue is loaded, a text reads as its English id. */
export const i18n = setupI18n({ locale: 'en', messages: { en: {} } });
