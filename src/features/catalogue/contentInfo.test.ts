/*
 * Checks what the catalogue shows and opens for contents, categories and tags. Small builders make
 * just enough data for each function, and the tests compare titles, times, pictures and ids with
 * fixed values. The navigation functions are replaced by spies around each test, so pressing a
 * card records its destination instead of opening a page.
 */
import { DisplayedContentType, ThumbnailTemplates } from '~/core/schemaEnums';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import * as navigation from '~/navigation/navigate';
import { getMainDescriptionFromProgram } from './cardFacts';
import type { CardContent } from './contentFacts';
import { getCategoryOrContentOrSessionInfos, getContentInfo } from './contentInfo';
import { getTagsListLabel, sortAndFilterTags, uniqTagsById } from './tagLabels';
import { arrangeCategories } from './useAppPageCategories';

/**
 * The id repeats the text, so two texts with the same words are also equal objects.
 */
const text = (localized: string) => ({ id: localized, localized });
/**
 * The two addresses differ on purpose: 'recipe' against 'recipe-list' tells which of them a
 * function picked.
 */
const picture = (name: string) => ({ url: name, appListUrl: `${name}-list`, hasIntegratedText: false });
/**
 * The item is spread last, so a test can override the id or the name too.
 */
const content = (item: Partial<CardContent>): CardContent => ({
  id: 'content',
  displayName: text('Own name'),
  ...item,
});

const program = { id: 'p', title: text('Core'), image: picture('program') };
const recipe = {
  id: 'r',
  displayName: text('Soup'),
  thumbnail: picture('recipe'),
  cookingTime: 10,
  preparationTime: 15,
};
/**
 * The null duration checks that an unknown length becomes 0 and not null.
 */
const video = { id: 'v', durationInSeconds: null, thumbnailImage: picture('video') };
const { Training, Nutrition, MySpace } = NavigationTabRef;

// Without an argument, mockImplementation makes the spied function do nothing and return
// undefined.
beforeEach(() => {
  jest.spyOn(navigation, 'navigate').mockImplementation();
  jest.spyOn(navigation, 'push').mockImplementation();
});
// Puts the real functions back, so calls recorded in one test can't satisfy the next.
afterEach(() => jest.restoreAllMocks());

// Each row holds a label, the content, the expected title, time and picture, and the expected
// arguments of navigate. goToContent also passes a categoryId that is undefined here;
// toHaveBeenCalledWith treats such a property as absent, so the rows leave it out.
it.each([
  ['program', content({ program }), ['Core', 0, 'program'], ['Program', { id: 'p', pageContext: Training }]],
  [
    'program without a title',
    content({ program: { ...program, title: text('') } }),
    ['Own name', 0, 'program'],
    ['Program', { id: 'p', pageContext: Training }],
  ],
  ['recipe', content({ recipe }), ['Soup', 1500, 'recipe-list'], ['Recipe', { id: 'r', pageContext: Nutrition }]],
  ['video', content({ video }), ['Own name', 0, 'video'], ['Player', { contentId: 'content', pageContext: Training }]],
  [
    'list of articles',
    content({ articleList: { id: 'a', name: text('Sleep') }, thumbnailUrl: 'own' }),
    ['Sleep', 0, 'own'],
    ['ArticleList', { id: 'a', pageContext: MySpace }],
  ],
])('a %s is named, timed, drawn and opened', (_, shown, facts, destination) => {
  // MySpace is none of the fixed tabs, so the rows show who keeps the caller's tab: the list of
  // articles does, while programs, videos and recipes replace it.
  const info = getContentInfo({ content: shown, pageContext: MySpace });
  expect([info.title, info.time, info.thumbnailUrl]).toEqual(facts);
  info.onPress();
  expect(navigation.navigate).toHaveBeenCalledWith(...destination);
});

it('shows the full picture of a recipe on the home pages', () => {
  expect(getContentInfo({ content: content({ recipe }), pageContext: Nutrition, isHomepage: true }).thumbnailUrl).toBe(
    'recipe',
  );
});

it('draws child categories as cards that open their own page', () => {
  // The empty squarish address makes the Compact template fall back to the list picture, hence
  // 'strength-list' below.
  const image = { ...picture('strength'), appSquarishUrl: '' };
  const [card] = getCategoryOrContentOrSessionInfos(
    {
      displayedContentType: DisplayedContentType.Category,
      thumbnailTemplate: ThumbnailTemplates.Compact,
      contents: [],
      childrenCategories: [{ id: 'c', displayName: text('Strength'), image }],
    },
    { pageContext: Training, categoryId: 'parent' },
  );
  expect(card?.thumbnailUrl).toBe('strength-list');
  card?.onPress();
  // The child's id 'c' is expected, not the 'parent' passed in the options.
  const parameters = { pageContext: Training, categoryId: 'c', categoryName: 'Strength' };
  expect(navigation.push).toHaveBeenCalledWith('Category', parameters);
});

it('pins the first visible category only, when it is of the kind of the page', () => {
  // An empty category has neither children nor contents, which is what makes it invisible to
  // arrangeCategories.
  const category = (id: string, displayedContentType: DisplayedContentType, isEmpty = false) => ({
    id,
    displayedContentType,
    displayName: text(id),
    thumbnailTemplate: ThumbnailTemplates.BigImage,
    childrenCategories: isEmpty ? [] : [{ id: 'c', displayName: text('c'), promotionalLabel: null, image: null }],
    contents: [],
  });
  const empty = category('empty', 'PROGRAM', true);
  const [videos, programs, mealPlans] = [
    category('videos', 'VIDEO'),
    category('programs', 'PROGRAM'),
    category('meals', 'MEAL_PLAN'),
  ];
  const arrange = (page: 'TRAINING' | 'NUTRITION', ...categories: (typeof empty)[]) => {
    const { pinnedCategory, pageCategories } = arrangeCategories(page, categories);
    return [pinnedCategory?.id, pageCategories?.map(({ id }) => id)];
  };
  // The empty category is passed over although it comes first and is of the right kind. The pinned
  // one is taken out of the page's list.
  expect(arrange('TRAINING', empty, programs, videos)).toEqual(['programs', ['videos']]);
  // Programs come second here, so nothing is pinned and both stay in their order.
  expect(arrange('TRAINING', videos, programs)).toEqual([undefined, ['videos', 'programs']]);
  expect(arrange('NUTRITION', programs, mealPlans)).toEqual([undefined, ['programs', 'meals']]);
  // Pinning the only category leaves an empty list, not undefined.
  expect(arrange('NUTRITION', mealPlans)).toEqual(['meals', []]);
});

it('groups, sorts and joins tags', () => {
  const tag = (name: string, type: 'BODY_ZONE' | 'REQUIRED_TOOL' | 'DIET') => ({
    id: name,
    type,
    displayName: text(name),
  });
  // No tool is given, yet the first group exists and holds a single tag for that case. The zones
  // go in as Legs, Arms and must come out as Arms, Legs.
  const [tools, zones] = sortAndFilterTags([tag('Legs', 'BODY_ZONE'), tag('Arms', 'BODY_ZONE'), tag('Vegan', 'DIET')]);
  expect(tools?.tags.map(({ id }) => id)).toEqual(['noToolsTagId']);
  expect(zones?.tags.map(({ id }) => id)).toEqual(['Arms', 'Legs']);

  const [a, b, c] = [tag('A', 'DIET'), tag('B', 'DIET'), tag('C', 'DIET')];
  // The dots appear only beyond the limit: three tags with a limit of 2 get them, exactly two
  // don't.
  expect(getTagsListLabel([a, b, c], 2)).toBe('A, B, ...');
  expect(getTagsListLabel([a, b], 2)).toBe('A, B');
  expect(
    uniqTagsById([
      [a, b],
      [a, c],
    ]),
  ).toEqual([a, b, c]);
  // With one objective and an intensity, the objective becomes the title and the intensity the
  // subtitle.
  expect(getMainDescriptionFromProgram({ macroObjectives: [a], intensity: text('Hard') })).toEqual({
    title: 'A',
    subTitle: 'Hard',
  });
});
