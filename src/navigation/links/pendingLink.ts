import { wait } from '~/core/utils/promises';
import { systemLinks } from '~/platform/systemLinks';
import { deeplinkSimpleSchemePrefix, firebaseDynamicLinkMainCustomDomainPrefix } from './prefixes';
import { SessionQueryParameters } from './SessionQueryParameters';

/** The tabs get this long to settle before a link opens over them. */
const TIME_FOR_TABS = 100;

/** Waits until there is a navigator with tabs, which opens it. */
let pendingLink: string | undefined;

export const getPendingLink = () => pendingLink;

/** Keeps the last link until a signed-in user has reached the tabs. Without a link it forgets the last one. */
export function setPendingLink(link?: string) {
  pendingLink = link?.replace(firebaseDynamicLinkMainCustomDomainPrefix, deeplinkSimpleSchemePrefix);
  SessionQueryParameters.storeFromUrl(pendingLink);
}

/** Gives the pending link, which no longer waits. What it has said holds for the rest of the run. */
export function takePendingLink() {
  const link = pendingLink;
  pendingLink = undefined;
  return link;
}

/** Opens the pending link once. It comes back to the app like any other link. */
export async function consumePendingLink() {
  const link = takePendingLink();
  if (!link) return false;
  await wait(TIME_FOR_TABS);
  await systemLinks.open(link).catch(() => {});
  return true;
}
