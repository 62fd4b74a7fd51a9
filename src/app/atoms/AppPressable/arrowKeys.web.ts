import type { FocusEvent, KeyboardEvent } from 'react';

const ITEMS = '[role=tab], [role=radio], [role=checkbox]';
const CHOSEN_ITEM = '[aria-selected=true], [aria-checked=true]';

type Steps = Record<string, number>;

/** For the element around a group: arrows walk from item to item, while Tab takes the group for one element. */
const createGroupKeys = (steps: Steps, { isChosenOnArrival = true } = {}): object => ({
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    const { key, currentTarget, shiftKey, altKey, ctrlKey, metaKey } = event;
    const items = [...currentTarget.querySelectorAll<HTMLElement>(ITEMS)];
    const place = items.findIndex(item => item.matches(':focus'));
    if (place === -1 || altKey || ctrlKey || metaKey) return;

    // The browser then goes on from the group's end.
    if (key === 'Tab') items.at(shiftKey ? 0 : -1)?.focus({ preventScroll: true });

    const step = steps[key];
    if (!step) return;
    event.preventDefault();
    let next = place + step;
    while (items[next]?.ariaDisabled === 'true') next += step;
    items[next]?.focus();
    if (isChosenOnArrival) items[next]?.click();
  },

  onFocus: ({ target, currentTarget, relatedTarget }: FocusEvent<HTMLElement>) => {
    const isEnteredByKey = !currentTarget.contains(relatedTarget) && target.matches(':focus-visible');
    if (isEnteredByKey && target.matches(ITEMS)) currentTarget.querySelector<HTMLElement>(CHOSEN_ITEM)?.focus();
  },
});

export const tabKeys = createGroupKeys({ ArrowLeft: -1, ArrowRight: 1 });
export const radioKeys = createGroupKeys({ ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 });
export const calendarKeys = createGroupKeys(
  { ArrowLeft: -1, ArrowUp: -7, ArrowRight: 1, ArrowDown: 7 },
  { isChosenOnArrival: false },
);
