/*
 * A browser tells of a press of its back button only once it has gone back. So other entries of the history lie below
 * the app's own: from there the app returns at once, and then does what a phone would do. Browsers pass over entries on
 * which nobody has pressed anything. So the first press adds one more, on top of the entry where it was made.
 *
 * An entry's state is its height.
 */
const TOP = 2;

/**
 * Closes the dialog in front, else goes back in the app, else leaves it. `goBack` tells whether it could. Gives the
 * function that ends it.
 */
export function answerBackButton(goBack: () => boolean) {
  const { history } = window;
  if (!history.state) {
    history.replaceState(0, '');
    history.pushState(1, '');
  }
  let height: number = history.state;

  function addTop() {
    if (height === TOP) return;
    height = TOP;
    history.pushState(TOP, '');
  }
  function answer() {
    if (history.state < height) history.forward();
    else if (document.querySelector('[role=dialog]')) pressEscape();
    else if (!goBack()) history.go(-height - 1);
  }
  window.addEventListener('click', addTop, { capture: true });
  window.addEventListener('popstate', answer);
  return () => {
    window.removeEventListener('click', addTop, { capture: true });
    window.removeEventListener('popstate', answer);
  };
}

const pressEscape = () => document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
