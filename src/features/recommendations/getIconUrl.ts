import { Gender } from '~/core/schemaEnums';
import type { RecommendationChoice } from './documents';

/** The choice's icon, a man's own where there is one. Drawn in two colours that the theme replaces. */
export function getIconUrl(choice: RecommendationChoice, gender: Gender | null | undefined) {
  if (choice.__typename === 'RecommendationFormQuestionConstantChoice') return choice.lightIcon?.appDetailUrl;
  const { maleLightIcon, lightIcon } = choice.tag;
  return (gender === Gender.Male && maleLightIcon?.appDetailUrl) || lightIcon?.appDetailUrl;
}
