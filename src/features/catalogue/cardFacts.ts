import type { ContentItemType, MealPlanInformation, ProgramInformation } from './contentFacts';
import { getTagsListLabel } from './tagLabels';

type Fact = { key: string; value: string };

/** What an info card shows: two lines on its front, the facts on its back. */
export type ContentThumbnailInfo = {
  contentId?: string;
  thumbnailTitles: { title?: string; subTitle?: string };
  thumbnailDescriptionsList: Fact[];
};

const listFacts = (facts: Record<string, string | undefined>): Fact[] =>
  Object.entries(facts).flatMap(([key, value]) => (value ? { key, value } : []));

const getObjectives = ({ macroObjectives }: ProgramInformation) => macroObjectives && getTagsListLabel(macroObjectives);

export const getMainDescriptionFromProgram = (program: ProgramInformation) => ({
  title: getObjectives(program),
  subTitle: program.intensity?.localized,
});

export const getFullDescriptionFromProgram = (program: ProgramInformation) =>
  listFacts({
    macroObjectives: getObjectives(program),
    intensity: program.intensity?.localized,
    bodyZones: program.bodyZones?.localized,
    duration: program.duration?.localized,
    sessionsDuration: program.sessionsDuration?.localized,
    requiredTools: getTagsListLabel((program.requiredTools ?? []).filter(tool => tool.displayName?.localized)),
  });

export const getMainDescriptionFromMealPlan = ({ objective, duration }: MealPlanInformation) => ({
  title: objective?.localized,
  subTitle: duration?.localized,
});

export const getFullDescriptionFromMealPlan = ({ objective, duration, season }: MealPlanInformation) =>
  listFacts({ objective: objective?.localized, duration: duration?.localized, season: season?.localized });

/** Only programs and meal plans have facts. */
export function getContentThumbnailInfo(
  itemType: ContentItemType | undefined,
  program: ProgramInformation = {},
  mealPlan: MealPlanInformation = {},
): ContentThumbnailInfo {
  if (itemType === 'program') {
    return {
      contentId: program.id,
      thumbnailTitles: getMainDescriptionFromProgram(program),
      thumbnailDescriptionsList: getFullDescriptionFromProgram(program),
    };
  }
  if (itemType === 'mealPlan') {
    return {
      contentId: mealPlan.id,
      thumbnailTitles: getMainDescriptionFromMealPlan(mealPlan),
      thumbnailDescriptionsList: getFullDescriptionFromMealPlan(mealPlan),
    };
  }
  return { thumbnailTitles: {}, thumbnailDescriptionsList: [] };
}
