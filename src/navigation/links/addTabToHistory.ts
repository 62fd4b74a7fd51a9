import type { createLinkingConfig } from './createLinkingConfig';

/** Phones have no history but the navigator's own. */
export function addTabToHistory(_linkingConfig: ReturnType<typeof createLinkingConfig>) {}
