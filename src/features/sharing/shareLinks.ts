import { parseHtml } from '~/app/atoms/HTMLText/parseHtml';
import { i18n } from '~/core/translations/i18n';
import type { PageName } from '~/navigation/NavigationTabRef';

type Preview = { socialDescription?: string | null; socialImage?: string | null };

/** What is told of a content to share it. Names are in the user's language. */
type ParamsByType = {
  session: { programId?: string; programName?: string; sessionId?: string; sessionName?: string };
  category: { categoryId?: string; categoryName?: string; pageName?: PageName };
  downloadableFileAsset: {
    downloadableFileAssetId?: string;
    downloadableFileAssetName?: string;
    categoryId?: string;
  };
  video: { contentId?: string; videoName?: string; videoId?: string; categoryId?: string };
  program: { programId?: string; programName?: string };
  recipe: { recipeId?: string; recipeName?: string };
  mealPlan: { mealPlanId?: string; mealPlanName?: string };
  mealPlanDay: { mealPlanId?: string; mealPlanName?: string; mealPlanDayId?: string; mealPlanDayName?: string };
};

export type SharedContentType = keyof ParamsByType;
export type ShareParams<Type extends SharedContentType> = ParamsByType[Type] & Preview;

export type ShareLink = {
  /** Of the share sheet. */
  title: string;
  name: string;
  /** For analytics, where the name alone doesn't tell enough. */
  label?: string;
  /** In the app's table of addresses. */
  deeplinkPath: string;
  /** In the web app. */
  webPath: string;
};

const page = (pageName: PageName, rest: string) => ({
  deeplinkPath: `page/${pageName.toUpperCase()}/${rest}`,
  webPath: `page/${pageName}/${rest}`,
});

/** Nothing while an id or a name that the link needs is missing. */
const links: { [Type in SharedContentType]: (params: ParamsByType[Type]) => ShareLink | undefined } = {
  session: ({ programId, programName, sessionId, sessionName }) =>
    programId && programName && sessionId && sessionName
      ? {
          title: i18n._('Share session'),
          label: `${programName} : ${sessionName}`,
          name: sessionName,
          ...page('training', `program/${encode(programId)}/session/${encode(sessionId)}`),
        }
      : undefined,

  category: ({ categoryId, categoryName, pageName }) =>
    categoryId && categoryName && pageName
      ? {
          title: i18n._('Share category'),
          name: categoryName,
          ...page(pageName, `category/${encode(categoryId)}`),
        }
      : undefined,

  downloadableFileAsset: ({ downloadableFileAssetId: id, downloadableFileAssetName: name, categoryId }) => {
    if (!id || !name) return undefined;
    const category = categoryId ? `category/${encode(categoryId)}/` : '';
    return {
      title: i18n._('Share file'),
      name: name,
      deeplinkPath: `page/NUTRITION/downloadableFileAsset/${encode(id)}`,
      webPath: `page/nutrition/${category}file/${encode(id)}`,
    };
  },

  video: ({ contentId, videoName, videoId, categoryId }) => {
    if (!contentId || !videoName || !videoId) return undefined;
    const category = categoryId ? `category/${encode(categoryId)}` : 'category';
    return {
      title: i18n._('Share video'),
      name: videoName,
      deeplinkPath: `player/page/TRAINING/${category}/content/${encode(contentId)}`,
      webPath: `player?videoId=${encode(videoId)}`,
    };
  },

  program: ({ programId, programName }) =>
    programId && programName
      ? {
          title: i18n._('Share program'),
          name: programName,
          ...page('training', `program/${encode(programId)}`),
        }
      : undefined,

  recipe: ({ recipeId, recipeName }) =>
    recipeId && recipeName
      ? {
          title: i18n._('Share recipe'),
          name: recipeName,
          ...page('nutrition', `recipe/${encode(recipeId)}`),
        }
      : undefined,

  mealPlan: ({ mealPlanId, mealPlanName }) =>
    mealPlanId && mealPlanName
      ? {
          title: i18n._('Share meal plan'),
          name: mealPlanName,
          ...page('nutrition', `mealPlan/${encode(mealPlanId)}`),
        }
      : undefined,

  mealPlanDay: ({ mealPlanId, mealPlanName, mealPlanDayId, mealPlanDayName }) => {
    if (!mealPlanId || !mealPlanDayId || !mealPlanDayName) return undefined;
    const name = mealPlanName ? `${mealPlanName} - ${mealPlanDayName}` : mealPlanDayName;
    return {
      title: i18n._('Share meal plan day'),
      name: name,
      deeplinkPath: `page/NUTRITION/mealPlan/${encode(mealPlanId)}/day/${encode(mealPlanDayId)}`,
      webPath: `page/nutrition/mealPlan/${encode(mealPlanId)}?mealPlanDayId=${encode(mealPlanDayId)}`,
    };
  },
};

const encode = encodeURIComponent;

export const getShareLink = <Type extends SharedContentType>(type: Type, params: ShareParams<Type>) =>
  links[type](params);

const LONGEST_DESCRIPTION = 140;

/** The words alone, and few enough for a preview. */
export function toSocialDescription(description: string | null | undefined) {
  const paragraphs = parseHtml(description ?? '').map(({ pieces }) => pieces.map(({ text }) => text).join(''));
  const words = paragraphs.join(' ').replace(/\s+/g, ' ').trim();
  if (words.length <= LONGEST_DESCRIPTION) return words || undefined;
  return `${words.slice(0, LONGEST_DESCRIPTION).trimEnd()}…`;
}
