import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { env } from '~/platform/env';

/** What the app itself reports of its users. */
const ownNames = [
  'CodePushRelease',
  'current_theme_variant',
  'email',
  'gender',
  'planner_reminder',
  'qrn_locale',
  'signup_time',
  'theme_variant',
];

/** The names come from links that anyone can send: they must not overwrite the app's own. */
const isAllowed = (name: string) =>
  /^[\w-]{1,40}$/.test(name) && !ownNames.includes(name) && !(name in env.remoteConfig);

/** Marks the user's reports and events as inside or outside a test group. */
export function setInTestGroup(name: string, isIn: boolean) {
  if (!isAllowed(name)) return;
  errorReporting.setAttribute(name, String(isIn));
  void analytics.setUserProperty(name, String(isIn));
}
