/*
 * Merges the training and kitchen tags into one index, so that videos, programs and recipes look
 * theirs up in the same place. Icons come from the onboarding questions and are collected first,
 * by tag. When several choices offer the same tag, the last one's icon is kept.
 */
import { tags as kitchenTags } from '../content/kitchen/tags';
import { questions } from '../content/onboarding/questions';
import { tags as trainingTags } from '../content/training/tags';
import { translation } from '../graphql/translation';
import { byKey } from './byKey';
import { iconImage } from './images';

/** Only tags that the questionnaire offers have an icon. */
const icons = new Map(
  questions.flatMap(({ choices }) => choices).map(choice => ['tag' in choice ? choice.tag : '', choice.icon]),
);

export const tags = byKey(
  'tag',
  [...trainingTags, ...kitchenTags].map(({ key, type, displayName, longDisplayName, optionDisplayName }) => {
    // Undefined for a tag that no choice offers, and then both icon fields stay undefined. The
    // light and dark fields use the same icon.
    const icon = icons.get(key);
    return {
      id: key,
      name: key,
      type,
      displayName: translation(`tag-${key}`, displayName),
      longDisplayName: translation(`tag-${key}-long`, longDisplayName),
      specificGender: null,
      lightIcon: icon && iconImage(icon),
      darkIcon: icon && iconImage(icon),
      recipeTagInfo: optionDisplayName && {
        id: key,
        optionDisplayName: translation(`tag-${key}-option`, optionDisplayName),
      },
    };
  }),
);
