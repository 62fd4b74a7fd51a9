import { Gender } from '~/core/schemaEnums';
import { NavigationTabRef } from '../NavigationTabRef';
import type { RootStackParams, TabParams } from '../routes';

/** What a link says, by name. All of it is text, and anybody can have written it. */
type Values = Partial<Record<string, string>>;

type Params = Omit<RootStackParams, 'BottomTabNavigator'> & TabParams;

/** The text, if it is one of the allowed ones. */
const oneOf = <Value extends string>(text: string | undefined, ...allowed: Value[]) =>
  allowed.find(value => value === text);

const toFlag = (text: string | undefined) => oneOf(text, 'true', 'false');

/** From 1 to 99, as the user can choose. */
const toServings = (text = '') => (/^[1-9]\d?$/.test(text) ? Number(text) : undefined);

/** An unknown tab is as good as none. */
function readContent({ id, pageContext, categoryId }: Values, usualTab: NavigationTabRef = 'TRAINING') {
  const tab = oneOf(pageContext?.toUpperCase(), ...Object.values(NavigationTabRef)) ?? usualTab;
  return id ? { id, pageContext: tab, categoryId } : undefined;
}

/**
 * For each screen that takes any, its parameters from those of a link, or nothing when one is missing that the screen
 * can't do without. What isn't named here never reaches a screen.
 */
const readers: { [Name in keyof Params]?: (values: Values) => Params[Name] | undefined } = {
  MySpace: ({ focusOn }) => ({ focusOn: oneOf(focusOn, 'planner') }),
  Training: ({ focusOn }) => ({ focusOn: oneOf(focusOn, 'recommendations', 'subsequentPrograms') }),
  MyProfile: ({ focusOn }) => ({ focusOn: oneOf(focusOn, 'myTransformation', 'myActivity', 'myEvolution') }),

  Program(values) {
    const content = readContent(values);
    return content && { ...content, focusOn: oneOf(values.focusOn, 'bottom'), autoEnroll: values.autoEnroll };
  },
  Session(values) {
    const content = readContent(values);
    return content && values.programId ? { ...content, programId: values.programId } : undefined;
  },
  Article: values => readContent(values),
  Recipe(values) {
    const content = readContent(values, 'NUTRITION');
    return content && { ...content, shouldDisplayShareBottomSheet: toFlag(values.shouldDisplayShareBottomSheet) };
  },
  MealPlan(values) {
    const content = readContent(values, 'NUTRITION');
    return content && { ...content, analyticsOrigin: values.analyticsOrigin };
  },
  MealPlanDay(values) {
    const { mealPlanId, mealPlanName, dayNumberLabel, isLastDay } = values;
    const content = readContent(values, 'NUTRITION');
    return content && { ...content, mealPlanId, mealPlanName, dayNumberLabel, isLastDay: toFlag(isLastDay) };
  },
  DownloadableFileAsset(values) {
    const content = readContent(values);
    return content && { ...content, analyticsOrigin: values.analyticsOrigin };
  },
  Category({ categoryId, categoryName, pageContext }) {
    const content = readContent({ id: categoryId, pageContext });
    return content && { categoryId: content.id, pageContext: content.pageContext, categoryName };
  },
  Player({ contentId, categoryId, pageContext, autoplay }) {
    const content = readContent({ id: contentId, pageContext });
    return (
      content && { contentId: content.id, pageContext: content.pageContext, categoryId, autoplay: toFlag(autoplay) }
    );
  },
  // Without a word on who began the room, the user is asked before others see and hear them.
  Room: ({ id, videoId, initiator, publicInviteToken, senderFirstName }) =>
    id && videoId
      ? { id, videoId, initiator: toFlag(initiator) ?? 'false', publicInviteToken, senderFirstName }
      : undefined,
  RecipeStepByStep: ({ recipeId, currentServings }) =>
    recipeId ? { recipeId, currentServings: toServings(currentServings) } : undefined,

  Planner: ({ addEvent }) => ({ addEvent: toFlag(addEvent) }),
  MyShoppingList: ({ origin }) => ({
    origin: oneOf(origin, 'header', 'add-recipe-toast', 'update-full-shopping-list-modal'),
  }),
  ReferralProgram: ({ focusOn }) => ({ focusOn: oneOf(focusOn, 'referrals') }),
  MyCommunications: ({ verifiedEmail }) => ({ verifiedEmail }),
  RecommendationForm: ({ trigger }) => ({ trigger: oneOf(trigger, 'manual') }),
  WelcomeVideo: ({ videoType }) => ({ videoType }),
  PushNotifications: ({ title, description }) => ({ title, description }),
  Debug: ({ optInTestGroup, optInBetaTest, optOutTestGroup }) => ({ optInTestGroup, optInBetaTest, optOutTestGroup }),

  LoginWithCustomToken: ({ token }) => (token ? { token } : undefined),
  Auth: ({ modalContent, email, password }) => ({ modalContent, email, password }),
  PasswordSignIn: ({ email, password }) => ({ email, password }),
  SignUpForm: ({ authProviderKind, firstName, gender }) => ({
    authProviderKind,
    firstName,
    gender: oneOf(gender, ...Object.values(Gender)),
  }),
};

const hasReader = (name: string): name is keyof Params => name in readers;

/** The parameters that a link gives a screen, or nothing when the screen can't be shown with them. */
export function readLinkParameters(name: string, given: object = {}): object | undefined {
  const read = hasReader(name) ? readers[name] : undefined;
  if (!read) return {};
  // A value given twice comes as a list.
  const values: Values = Object.fromEntries(Object.entries(given).filter(([, value]) => typeof value === 'string'));
  const params = read(values);
  return params && Object.fromEntries(Object.entries(params).filter(([, value]) => value !== undefined));
}
