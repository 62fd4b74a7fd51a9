/*
 * A browser tells of a press of its back button only once it has gone back. So a second entry of the history lies below
 * the app's own: from there the app returns at once, and then does what a phone would do.
 */
const APP = 'app';
const BELOW = 'below the app';

/**
 * Closes the dialog in front, else goes back in the app, else leaves it. `goBack` tells whether it could. Gives the
 * function that ends it.
 */
export function answerBackButton(goBack: () => boolean) {
  if (window.history.state !== APP) {
    window.history.replaceState(BELOW, '');
    window.history.pushState(APP, '');
  }

  function answer() {
    if (window.history.state === BELOW) window.history.forward();
    else if (document.querySelector('[role=dialog]')) pressEscape();
    else if (!goBack()) window.history.go(-2);
  }
  window.addEventListener('popstate', answer);
  return () => window.removeEventListener('popstate', answer);
}

const pressEscape = () => document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
