/**
 * Whether the app opened in a laptop's window: one that is wider than a tablet or, zoomed in, lies and is too low for
 * one. A phone or tablet that lies is none: it is used with fingers.
 */
export const isLaptop = matchMedia(
  '(pointer: fine) and ((min-width: 821px) or ((orientation: landscape) and (max-height: 599px)))',
).matches;
