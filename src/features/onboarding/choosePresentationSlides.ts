type Choice = {
  marketingVariant?: string;
  /** "none", or positions such as "2,0". */
  indexes?: string;
};

/** The remote configuration may pick slides and order them. Those of a marketing variant are shown as they are. */
export function choosePresentationSlides<Slide>(slides: Slide[] | undefined, { marketingVariant, indexes }: Choice) {
  if (!slides || marketingVariant || !indexes) return slides;
  if (indexes === 'none') return [];
  // An empty piece reads as 0; what names no slide adds nothing.
  return indexes.split(',').flatMap(index => slides[Number(index)] ?? []);
}
