import type { KeyboardEvent } from 'react';

/** The toolkit lets the space bar press buttons, but no tab, switch, checkbox or radio button. */
export const spaceBar = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    const { key, target, currentTarget } = event;
    if (key !== ' ' || target !== currentTarget || currentTarget instanceof HTMLButtonElement) return;
    event.preventDefault();
    if (!event.repeat) currentTarget.click();
  },
};
