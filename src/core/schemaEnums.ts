/**
 * Offers the API's enumerations as plain objects with matching union types, without TypeScript
 * enums. The name conversion exists twice: MemberName does it for the compiler and memberName at
 * run time, and enumeration joins the two with a cast that the compiler doesn't check. A change to
 * one therefore needs the same change to the other, or the types will promise members that the
 * objects lack. Each exported constant shares its name with a type, so one import serves both as
 * value and as type.
 */
type Capitalized<Word extends string> = Capitalize<Lowercase<Word>>;

/** VERY_HIGH → VeryHigh */
type MemberName<Value extends string> = Value extends `${infer Word}_${infer Rest}`
  ? `${Capitalized<Word>}${MemberName<Rest>}`
  : Capitalized<Value>;

/**
 * Renames each key but keeps the value as its literal type: 'EMAIL' gives { readonly Email:
 * 'EMAIL' }. Readonly holds for the compiler only; the object isn't frozen.
 */
type Enumeration<Value extends string> = { readonly [V in Value as MemberName<V>]: V };

/**
 * The union of a record's values, for example 'FEMALE' | 'MALE' for Gender.
 */
type Values<Members> = Members[keyof Members];

/**
 * "VERY_HIGH" becomes "very_high", then "very" and "high", then "VeryHigh".
 */
const memberName = (value: string) =>
  value
    .toLowerCase()
    .split('_')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join('');

/** The API's enumerations, each a record from member name to value: `ActivityKind.Qrn` is "QRN". */
function enumeration<Value extends string>(...values: Value[]) {
  // Two values that differ only in case would get the same member name, and the later one would
  // win.
  return Object.fromEntries(values.map(value => [memberName(value), value])) as Enumeration<Value>;
}

/**
 * The values stand in the order of the schema, which the test compares, so they can't simply be
 * sorted.
 */
export const ActivityKind = enumeration('CYCLING', 'DANCING', 'GYM', 'OTHER', 'RUNNING', 'SWIMMING', 'QRN', 'WALKING');
export type ActivityKind = Values<typeof ActivityKind>;

export const ActivitySource = enumeration('MANUAL_INPUT', 'SESSION_STOPWATCH', 'VALIDATED_SESSION', 'VIEWING_TIME');
export type ActivitySource = Values<typeof ActivitySource>;

export const CommunicationSubscriptionChannel = enumeration('EMAIL');
export type CommunicationSubscriptionChannel = Values<typeof CommunicationSubscriptionChannel>;

/**
 * Only the member name is converted: DevicePlatform.Android is "android", in lower case as the API
 * has it.
 */
export const DevicePlatform = enumeration('android', 'ios', 'web');
export type DevicePlatform = Values<typeof DevicePlatform>;

export const DisplayedContentType = enumeration(
  'ARTICLE',
  'ARTICLE_LIST',
  'CATEGORY',
  'DOWNLOADABLE_FILE_ASSET',
  'MEAL_PLAN',
  'PROGRAM',
  'RECIPE',
  'RECIPE_LIST',
  'VIDEO',
);
export type DisplayedContentType = Values<typeof DisplayedContentType>;

export const FilterableFavoriteContentType = enumeration('RECIPE', 'VIDEO');
export type FilterableFavoriteContentType = Values<typeof FilterableFavoriteContentType>;

export const FriendshipInviteDirection = enumeration('FROM_ANOTHER', 'FROM_MYSELF');
export type FriendshipInviteDirection = Values<typeof FriendshipInviteDirection>;

export const Gender = enumeration('FEMALE', 'MALE');
export type Gender = Values<typeof Gender>;

export const IngredientUnit = enumeration('COUNT', 'GRAM', 'MILLILITER', 'NO_QUANTITY', 'TABLESPOON', 'TEASPOON');
export type IngredientUnit = Values<typeof IngredientUnit>;

export const IntensityLevel = enumeration('HIGH', 'LOW', 'MEDIUM', 'VERY_HIGH');
export type IntensityLevel = Values<typeof IntensityLevel>;

/**
 * Locale.En is "en", again with the value left in lower case.
 */
export const Locale = enumeration('en', 'fr');
export type Locale = Values<typeof Locale>;

export const MealPlanEnrollmentStatus = enumeration('CONFIRMED', 'PENDING');
export type MealPlanEnrollmentStatus = Values<typeof MealPlanEnrollmentStatus>;

export const Page = enumeration('NUTRITION', 'TRAINING');
export type Page = Values<typeof Page>;

/**
 * Has the same values as SearchContentType and SearchTextQuerySuggestionType. The types are plain
 * unions of texts, so the compiler accepts one for another.
 */
export const PlannerEventType = enumeration('PROGRAM', 'RECIPE', 'VIDEO');
export type PlannerEventType = Values<typeof PlannerEventType>;

export const ProgramEnrollmentStatus = enumeration('CONFIRMED', 'PENDING');
export type ProgramEnrollmentStatus = Values<typeof ProgramEnrollmentStatus>;

export const ProgramIntensityFeel = enumeration('EASY', 'FINE', 'HARD');
export type ProgramIntensityFeel = Values<typeof ProgramIntensityFeel>;

export const RecipeServingType = enumeration('GLASS', 'PERSON', 'PIECE', 'PORTION', 'SLICE');
export type RecipeServingType = Values<typeof RecipeServingType>;

export const SearchContentType = enumeration('PROGRAM', 'RECIPE', 'VIDEO');
export type SearchContentType = Values<typeof SearchContentType>;

export const SearchTextQuerySuggestionType = enumeration('PROGRAM', 'RECIPE', 'VIDEO');
export type SearchTextQuerySuggestionType = Values<typeof SearchTextQuerySuggestionType>;

export const SessionContentKind = enumeration('EXERCISE_LIST', 'VIDEO');
export type SessionContentKind = Values<typeof SessionContentKind>;

export const SessionType = enumeration('BONUS', 'INTRO', 'REGULAR');
export type SessionType = Values<typeof SessionType>;

/**
 * Words are split at underscores only, so LANDINGPAGE_IMAGE becomes LandingpageImage.
 */
export const SettingName = enumeration(
  'HOME_MY_ENROLLED_PROGRAMS_IMAGE',
  'HOME_MY_FAVORITE_RECIPES_IMAGE',
  'HOME_MY_FAVORITE_VIDEOS_IMAGE',
  'HOME_MY_OFFLINE_VIDEOS_IMAGE',
  'HOME_MY_RECOMMENDATIONS_IMAGE',
  'HOME_SHOPPING_LIST_IMAGE',
  'LANDINGPAGE_IMAGE',
  'TRAINING_PERSONALIZED_SECTIONS_INDEX',
);
export type SettingName = Values<typeof SettingName>;

export const SuggestionType = enumeration('CATEGORY', 'CONTENT');
export type SuggestionType = Values<typeof SuggestionType>;

export const TagType = enumeration(
  'BASE_TOOL',
  'BODY_MUSCLE',
  'BODY_ZONE',
  'DIET',
  'DISCIPLINE',
  'DISH_ADVANTAGE',
  'DISH_INTEREST',
  'DISH_REGION',
  'INTENSITY',
  'MACRO_OBJECTIVE',
  'MEAL',
  'NUTRITION_OBJECTIVE',
  'OBJECTIVE',
  'OTHER',
  'PROGRAM_LENGTH',
  'PROGRAM_SESSIONS_DURATION',
  'PROGRAM_SESSIONS_FREQUENCY',
  'REQUIRED_TOOL',
  'SEASON',
  'SECONDARY_BODY_MUSCLE',
);
export type TagType = Values<typeof TagType>;

/**
 * Despite the plural, a value of this type is a single template.
 */
export const ThumbnailTemplates = enumeration('BIG_IMAGE', 'COMPACT', 'FOUR_IMAGES', 'SMALL_IMAGE', 'THREE_IMAGES');
export type ThumbnailTemplates = Values<typeof ThumbnailTemplates>;

/**
 * Not alphabetical; the order counts here as well.
 */
export const ZumoModuleName = enumeration('KALSA', 'MIREN', 'TOBRI', 'DUNVA', 'FEROL');
export type ZumoModuleName = Values<typeof ZumoModuleName>;
