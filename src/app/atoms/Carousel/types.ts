import type { RefObject } from 'react';

export type ListRef = RefObject<{ getScrollableNode(): unknown; recordInteraction(): void } | null>;
