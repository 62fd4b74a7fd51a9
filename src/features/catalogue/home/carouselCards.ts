/** Of a card with its margins, in px: so far is it from one card to the next. */
export const CAROUSEL_CARD_WIDTH_PX = 300;

/** Width over height. */
export const THUMBNAIL_ASPECT_RATIO = 0.8;
