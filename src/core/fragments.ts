import { graphql } from './graphql';

/** A text in the user's language. */
export const BaseTranslationFragment = graphql(`
  fragment BaseTranslation on Translation { id localized }
`);

export const BaseImageFragment = graphql(`
  fragment BaseImage on Image { id url }
`);
