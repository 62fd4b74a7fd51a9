import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { i18n } from '~/core/translations/i18n';

/** Hours of activity that a user may enter by hand, at once and for one day. */
export const MAX_TIME_VALUE_ALLOWED_IN_HOURS = 6;

type ErrorTexts = Record<string, string>;

/** Refusals that callers answer themselves. */
export function getGraphQLSpecificErrors(): ErrorTexts {
  return {
    REACHED_MAX_CUMULATED_ACTIVE_TIME_PER_DAY: i18n._(
      'Max cumulated value allowed on 1 day: {MAX_TIME_VALUE_ALLOWED_IN_HOURS}h',
      { MAX_TIME_VALUE_ALLOWED_IN_HOURS },
    ),
    TOO_LARGE_ACTIVE_TIME: i18n._('Max input value allowed: {MAX_TIME_VALUE_ALLOWED_IN_HOURS}h', {
      MAX_TIME_VALUE_ALLOWED_IN_HOURS,
    }),
    EXPIRED_SESSION: i18n._("Your session has expired or you're not logged in, please login"),
    USER_NOT_FOUND: i18n._('Email not found'),
    EMAIL_NOT_SENT: i18n._('An unknown error happened. Please refresh the page'),
    TOO_MANY_ATTEMPTS_TRY_LATER: i18n._('Too many attempts, please try again later'),
  };
}

/** Texts for the keys that the message of a "BAD_USER_INPUT" error contains. */
export function getGraphQLValidationErrors(): ErrorTexts {
  return { INVALID_EMAIL_ADDRESS: i18n._('Invalid email') };
}

function getPhotoPickerErrors(): ErrorTexts {
  const unknown = i18n._('An unknown error happened');
  const camera = i18n._('Could not open camera');
  const image = i18n._('Could not handle image');
  return {
    E_ACTIVITY_DOES_NOT_EXIST: unknown,
    E_CALLBACK_ERROR: unknown,
    E_CROPPER_IMAGE_NOT_FOUND: unknown,
    E_ERROR_WHILE_CLEANING_FILES: unknown,
    E_CANNOT_PROCESS_VIDEO: unknown,
    E_FAILED_TO_SHOW_PICKER: unknown,
    E_CAMERA_IS_NOT_AVAILABLE: camera,
    E_CANNOT_LAUNCH_CAMERA: camera,
    E_FAILED_TO_OPEN_CAMERA: camera,
    E_CANNOT_SAVE_IMAGE: image,
    E_NO_IMAGE_DATA_FOUND: image,
    E_NO_LIBRARY_PERMISSION: i18n._('You did not allow library access'),
    E_NO_CAMERA_PERMISSION: i18n._('You did not allow camera access'),
  };
}

function getGeneralErrors() {
  return {
    UNKNOWN: i18n._('An unknown error happened. Please refresh the page'),
    UNKNOWN_RETRY: i18n._('An unknown error occurred, please try again later.'),
    NETWORK: i18n._('A network error occurred: you may have lost your connection or an unknown server error occurred'),
    CANNOT_OPEN_URL: i18n._('Sorry, the link could not be opened'),
    CANNOT_CAST_VIDEO: i18n._('Sorry, the video cannot be cast. Try rebooting your casting device and/or phone.'),
    CANNOT_DOWNLOAD_VIDEO: i18n._(
      'The video download has been cancelled. Please check your connection and that you have sufficient storage.',
    ),
    FRESH_VIDEO_INVALID: i18n._(
      'There was a problem retrieving the video. Is your device clock at the right time and timezone?',
    ),
    MISSING_QUERY_PARAM_IN_URL: i18n._('The link is broken, try to access the page in a different way'),
  };
}

/** Every error text by its key. Built at each call, so that the texts follow the active language. */
export function getErrors(): ErrorTexts {
  return {
    ...getGraphQLSpecificErrors(),
    ...getGraphQLValidationErrors(),
    ...getPhotoPickerErrors(),
    ...getGeneralErrors(),
  };
}

/** The text of a key; a key without one reads as "UNKNOWN". */
export const getStringError = (key: string) => getErrors()[key] ?? getGeneralErrors().UNKNOWN;

/** The first error of the server's answer, when it says more than its message. */
export function getGraphQLError(error: unknown) {
  const first = CombinedGraphQLErrors.is(error) ? error.errors[0] : undefined;
  return first?.extensions ? first : undefined;
}

/**
 * What to tell the user about a failed operation: the caller's own text, else the catalogue's for a refusal that callers
 * answer, each by code or message, else that something unknown happened.
 */
export function adaptGraphQLError(error: unknown, ownTexts: ErrorTexts = {}) {
  const first = getGraphQLError(error);
  if (first) {
    const key = String(first.extensions?.code ?? first.message);
    const texts = getGraphQLSpecificErrors();
    const text = ownTexts[key] ?? ownTexts[first.message] ?? texts[key] ?? texts[first.message];
    if (text) return { key, message: text };
  }
  return { key: 'UNKNOWN', message: getGeneralErrors().UNKNOWN };
}
