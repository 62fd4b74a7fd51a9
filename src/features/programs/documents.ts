import { BaseTranslationFragment } from '~/core/fragments';
import { graphql } from '~/core/graphql';

/** The facts that a program's card shows. */
export const ProgramFullDescriptionFragment = graphql(
  `fragment ProgramFullDescription on Program {
    id
    sessionsDuration { id ...BaseTranslation }
    intensity { id ...BaseTranslation }
    duration { id ...BaseTranslation }
    bodyZones { id ...BaseTranslation }
    macroObjectives { id displayName { id ...BaseTranslation } }
    requiredTools { id displayName { id ...BaseTranslation } }
  }`,
  [BaseTranslationFragment],
);
