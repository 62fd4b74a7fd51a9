import type {
  IngredientUnit,
  IntensityLevel,
  RecipeServingType,
  TagType,
  ThumbnailTemplates,
} from '../graphql/schemaTypes';

/**
 * The demo catalogue as its authors write it: by subject, in both languages, entries naming each other by `key`.
 * `backend/catalogue` turns it into the objects that the API serves.
 */

export type Text = { en: string; fr: string };

/**
 * Illustrations of the Fluent Emoji set, by icon name, composed on a gradient between two colours.
 * With a movement, a person shows it and the illustrations stand beside.
 */
export type Picture = {
  icons: string[];
  colors: [string, string];
  movement?: Movement;
};

export type Movement =
  | 'boxing'
  | 'bridge'
  | 'hip-stretch'
  | 'incline-push-up'
  | 'jumping-jack'
  | 'lotus'
  | 'lunge'
  | 'mountain-climber'
  | 'overhead-press'
  | 'plank'
  | 'plank-row'
  | 'push-up'
  | 'running'
  | 'single-leg-bridge'
  | 'skipping-rope'
  | 'split-squat'
  | 'squat'
  | 'stretch'
  | 'sumo-squat'
  | 'tree'
  | 'warrior';

/** The short films in `backend/media/clips`. */
export type Clip =
  | 'squat'
  | 'lunge'
  | 'push-up'
  | 'plank-row'
  | 'jumping-jack'
  | 'plank'
  | 'bridge'
  | 'stretch'
  | 'yoga'
  | 'boxing'
  | 'cooking';

/** On which day a content appears, counted from today, or at the start of the coming year. Without one it was always there. */
export type Publication = number | 'NEXT_YEAR';

/** What lists say about an item. */
type Listed = { promotionalLabel?: Text; label?: Text; publication?: Publication };

export type Tag = { key: string; type: TagType; displayName: Text; longDisplayName?: Text; optionDisplayName?: Text };

export type Coach = { key: string; name: string; title: Text; isGuest?: boolean };

export type Video = Listed & {
  key: string;
  title: Text;
  clip: Clip;
  durationInSeconds: number;
  intensityLevel: IntensityLevel;
  viewCount: number;
  picture: Picture;
  coaches: string[];
  /** Tags of disciplines, tools and muscles. */
  tags: string[];
  isPublic?: boolean;
  /** Shown only where it is named, never among others. */
  isPresentation?: boolean;
  /** Fills the screen of a phone. */
  isUpright?: boolean;
  /** Is sent as a stream, which fits its quality to the connection. */
  isStream?: boolean;
  /** Goes out at a fixed time, and how that lies to the present. */
  live?: 'COMING' | 'RUNNING' | 'OVER';
  /** The video site has it under this id. */
  youtubeVideoId?: string;
};

/** One series: a number of repetitions, or as many as possible, and the rest after it. */
export type SeriesItem = { repetitions?: number; repetitionsUntilFailure?: boolean; restTimeSeconds?: number };

export type Exercise = { name: Text; video: string; tempo?: Text; instructions?: Text; series?: SeriesItem[] };

/** Exercises done in turn. A super set has its series in common, else each exercise has its own. */
export type ExerciseSet = { name: Text; exercises: Exercise[]; series?: SeriesItem[] };

/** A session plays videos or leads through exercise sets, never both. */
export type Session = {
  name: Text;
  type?: 'INTRO' | 'REGULAR' | 'BONUS';
} & ({ videos: string[] } | { exerciseSets: ExerciseSet[] });

export type Program = Listed & {
  key: string;
  title: Text;
  description: Text;
  picture: Picture;
  coaches: string[];
  duration: Text;
  frequency: Text;
  sessionsDuration: Text;
  intensity: Text;
  bodyZones: Text;
  /** Tags of type MACRO_OBJECTIVE. */
  macroObjectives: string[];
  requiredTools: string[];
  optionalTools?: string[];
  finisherText: Text;
  weeks: { displayName: Text; shortDisplayName: Text; sessions: Session[] }[];
  enrolledUserCount: number;
  teaserVideo: string;
  isAutonomous?: boolean;
  /** The second week appears a week after the first, and so on. */
  isPublishedWeekly?: boolean;
  file?: string;
  mealPlans?: string[];
};

/** A simple marked-up text: paragraphs, lists, bold and italics. */
export type Html = Text;

export type Article = { key: string; title: Text; subtitle: Text; body: Html; picture: Picture };

export type ArticleList = Listed & { key: string; name: Text; articles: string[]; picture: Picture };

/** A document to download; the back end makes its PDF from the pages. */
export type FileAsset = Listed & {
  key: string;
  title: Text;
  description: Html;
  picture: Picture;
  pages: Html[];
};

export type ContentKind =
  'ARTICLE_LIST' | 'DOWNLOADABLE_FILE_ASSET' | 'MEAL_PLAN' | 'PROGRAM' | 'RECIPE' | 'RECIPE_LIST' | 'VIDEO';

/**
 * - `FOR_USER`: programs of the user's level first, those that the user has finished last
 * - `POPULAR`: those that most people follow first
 * - `OF_THE_WEEK`: a few in season, others each week
 */
export type Arrangement = 'FOR_USER' | 'POPULAR' | 'OF_THE_WEEK';

/** A row of the Training or Nutrition page. It holds contents of one kind, or other categories. */
export type Category = {
  key: string;
  displayName: Text;
  description?: Html;
  picture: Picture;
  template: ThumbnailTemplates;
  promotionalLabel?: Text;
  presentationVideo?: string;
  /** Who finds it on the page: those who begin, or those who train regularly. Without it, everybody. */
  audience?: 'NEW' | 'REGULAR';
} & ({ kind: ContentKind; contents: string[]; arrangement?: Arrangement } | { kind: 'CATEGORY'; children: string[] });

export type StoreSection = { key: string; ref: string; displayName: Text };

export type Ingredient = { key: string; displayName: Text; unit: IngredientUnit; section: string };

/** `[ingredient, quantity for the default servings]`, with what differs from a plain required ingredient. */
export type RecipeIngredient = [
  ingredient: string,
  quantity?: number,
  more?: { isOptional?: true; isFixed?: true; displayName?: Text },
];

export type Recipe = Listed & {
  key: string;
  displayName: Text;
  description: Text;
  /** Shown in place of the description where marked-up text can be. */
  htmlDescription?: Html;
  picture: Picture;
  preparationTime: number;
  cookingTime?: number;
  restingTime?: number;
  servings: number;
  servingType: RecipeServingType;
  portionName?: Text;
  /** Grams of one portion. */
  portionMass: number;
  /** Per 100 g. */
  nutrition: { calories: number; protein: number; carbohydrate: number; fat: number };
  tags: string[];
  /** Diets that it also fits without its optional ingredients, or with the change that its last step names. */
  optionTags?: string[];
  /** Groups with a name, or one without. */
  ingredients: { name?: Text; items: RecipeIngredient[] }[];
  /** What to know before shopping. */
  remark?: Html;
  utensils: string[];
  /** By utensil, where the recipe needs a special one. */
  utensilNames?: { [utensil: string]: Text };
  steps: { title?: Text; description: Html }[];
  /** One that shows the like. */
  preparationVideo?: string;
  isPublic?: boolean;
};

export type Utensil = { key: string; displayName: Text };

export type RecipeList = Listed & {
  key: string;
  displayName: Text;
  description: Text;
  picture: Picture;
  recipes: string[];
};

export type MealPlan = Listed & {
  key: string;
  title: Text;
  description: Html;
  objective: Text;
  duration: Text;
  season: Text;
  picture: Picture;
  extraPictures?: Picture[];
  enrolledUserCount: number;
  file?: string;
  /** More to see, below the presentation. */
  additionalCategory?: string;
  /** Seven days, each with its meals in order. Meals without recipes are still to come. */
  days: { meals: { title: Text; tips?: Text; recipes: string[] }[] }[];
};
