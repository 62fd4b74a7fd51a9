const FADE = 200;

/**
 * Lets an element that is about to go fade out, as a phone's system does with a closed dialog's window: what the user
 * saw stays for a moment, while the app has it closed already.
 */
export function fadeOutCopy(element: HTMLElement) {
  const copy = element.cloneNode(true) as HTMLElement;
  // It still takes the second press of a double one, which was not meant for the page below.
  copy.firstElementChild?.toggleAttribute('inert', true);
  copy.ariaHidden = 'true';
  copy.ariaModal = null;
  copy.style.zIndex = '9999';
  document.body.append(copy);

  // A copy begins anew: its lists stand at their top, and what once slid in does so again.
  const originals = element.querySelectorAll('*');
  copy.querySelectorAll('*').forEach((child, index) => {
    child.scrollTop = originals[index].scrollTop;
    child.scrollLeft = originals[index].scrollLeft;
  });
  for (const animation of copy.getAnimations({ subtree: true })) animation.currentTime = 1000;

  copy.animate({ opacity: [1, 0] }, FADE).onfinish = () => copy.remove();
}
