import { errorReporting } from '~/core/errors/errorReporting';
import { env } from '~/platform/env';
import { remoteConfiguration } from '~/platform/remoteConfiguration';

const { getBoolean, getText } = remoteConfiguration;

/** A value as reports and events carry it. */
export const toReportedText = (value: string | boolean | undefined) =>
  value === undefined || value === '' ? '__unset__' : `${value}`;

/** Takes over the values that the service holds. The record is replaced, so that nobody reads half of a change. */
export function refreshLocalConfig() {
  env.remoteConfig = {
    DEBUG_VIDEO: getText('DEBUG_VIDEO'),
    DISABLE_JWP_CAST_ON_YOUTUBE_VIDEO: getBoolean('DISABLE_JWP_CAST_ON_YOUTUBE_VIDEO'),
    PRESENTATION_SLIDE_MARKETING_VARIANT: getText('PRESENTATION_SLIDE_MARKETING_VARIANT'),
    PRESENTATION_SLIDE_INDEXES: getText('PRESENTATION_SLIDE_INDEXES'),
    FEATURE_FLAG_TRAINING_ADMIN_ORDER: getBoolean('FEATURE_FLAG_TRAINING_ADMIN_ORDER'),
    FEATURE_FLAG_SPLIT_SIGNUP_GENDER: getBoolean('FEATURE_FLAG_SPLIT_SIGNUP_GENDER'),
    FEATURE_FLAG_RECO_FORM_INTRO: getBoolean('FEATURE_FLAG_RECO_FORM_INTRO'),
  };
  for (const [key, value] of Object.entries(env.remoteConfig)) errorReporting.setAttribute(key, toReportedText(value));
}
