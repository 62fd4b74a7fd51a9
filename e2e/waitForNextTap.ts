import type { Page } from 'playwright-core';

/**
 * Before a press at the spot of the last one, on what has come up there: sooner, the app takes it for the second tap of
 * a double one.
 */
export const waitForNextTap = (page: Page) => page.waitForTimeout(400);
