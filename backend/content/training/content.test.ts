/*
 * Checks that the training content holds together. Entries point to each other by plain string
 * keys, so the tests gather the references from one collection and look them up among the keys of
 * another. Two further tests walk the whole content tree with `findAll` to check each picture's
 * icons and each bilingual text, wherever they are nested. Most assertions filter for offenders
 * and expect an empty list, so that a failure prints the offending values themselves.
 */
import { icons } from '@iconify-json/fluent-emoji';
import type { Picture, Session, Text } from '../types';
import { articleLists, articles } from './articles';
import { categories, trainingPageCategories } from './categories';
import { coaches } from './coaches';
import { files } from './files';
import { programs } from './programs';
import { tags } from './tags';
import { videos } from './videos';

/**
 * The property names become the titles of the duplicate-key tests, and the object is also the root
 * that `findAll` walks. A new collection has to be added here, or its duplicate keys, icons and
 * texts go unchecked.
 */
const entries = { articleLists, articles, categories, coaches, files, programs, tags, videos };
const keysOf = (items: { key: string }[]) => items.map(({ key }) => key);

/**
 * A session carries either a list of video keys or exercise sets whose exercises name one video
 * each; the `in` test picks the branch and narrows the type. Duplicates stay in the result, which
 * does no harm to the lookups below.
 */
const videosOf = (session: Session) =>
  'videos' in session
    ? session.videos
    : session.exerciseSets.flatMap(({ exercises }) => exercises.map(({ video }) => video));
/**
 * Flattens weeks, then sessions, into one list of video keys, so exercises built from sets are
 * checked just like whole videos.
 */
const videosOfProgram = ({ weeks }: (typeof programs)[number]) =>
  weeks.flatMap(week => week.sessions.flatMap(videosOf));

/**
 * Categories of another kind, or without `contents`, add nothing. A misspelt `kind` therefore
 * gives an empty list rather than an error, and the check for empty references below turns that
 * into a failure.
 */
const contentsOfKind = (kind: string) =>
  categories.flatMap(category => (category.kind === kind && 'contents' in category ? category.contents : []));

/** Every object of one shape, however deep in the content. */
function findAll<T extends object>(value: unknown, isWanted: (item: object) => item is T): T[] {
  // Strings, numbers and undefined end the recursion here. Null needs its own test because its
  // `typeof` is also 'object' and `Object.values(null)` would throw.
  if (typeof value !== 'object' || value === null) return [];
  // A match is kept and still searched, so matches nested inside it are found too. Arrays need no
  // special case, as `Object.values` yields their elements. An object shared by several entries
  // appears once for each path to it, and a cycle in the content would recurse without end.
  return [...(isWanted(value) ? [value] : []), ...Object.values(value).flatMap(item => findAll(item, isWanted))];
}

// `Object.entries` gives pairs of name and list, which `it.each` spreads over the arguments; `%s`
// prints the name.
it.each(Object.entries(entries))('%s have keys of their own', (_, items) => {
  const keys = keysOf(items);
  // `indexOf` finds the first position of a key, so only later repeats are left: for a, b, a the
  // last one has index 2 but first position 0, and the result is [a].
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});

// Each row holds a title, the references and the collection that must contain them. Where a field
// is optional, `?? []` lets `flatMap` drop a missing value instead of passing undefined on as a
// key. Tags serve three rows, for videos, objectives and tools.
it.each([
  ['tags of videos', videos.flatMap(video => video.tags), tags],
  ['coaches of videos', videos.flatMap(video => video.coaches), coaches],
  ['coaches of programs', programs.flatMap(program => program.coaches), coaches],
  ['objectives of programs', programs.flatMap(program => program.macroObjectives), tags],
  [
    'tools of programs',
    programs.flatMap(program => [...program.requiredTools, ...(program.optionalTools ?? [])]),
    tags,
  ],
  ['videos of programs', programs.flatMap(program => [program.teaserVideo, ...videosOfProgram(program)]), videos],
  ['files of programs', programs.flatMap(program => program.file ?? []), files],
  ['articles of lists', articleLists.flatMap(list => list.articles), articles],
  ['rows of the Training page', trainingPageCategories, categories],
  ['child categories', categories.flatMap(category => ('children' in category ? category.children : [])), categories],
  ['presentations of categories', categories.flatMap(category => category.presentationVideo ?? []), videos],
  ['programs in categories', contentsOfKind('PROGRAM'), programs],
  ['videos in categories', contentsOfKind('VIDEO'), videos],
  ['article lists in categories', contentsOfKind('ARTICLE_LIST'), articleLists],
  ['files in categories', contentsOfKind('DOWNLOADABLE_FILE_ASSET'), files],
])('%s exist', (_, references, items) => {
  const keys = new Set(keysOf(items));
  // An empty list would pass the next assertion without checking anything, so each kind of
  // reference has to occur at least once. Removing the last program with a `file`, for instance,
  // fails here.
  expect(references).not.toEqual([]);
  expect(references.filter(key => !keys.has(key))).toEqual([]);
});

// Runs once for each program, with its `key` in the title.
it.each(programs)('$key names all the tools that its videos need', program => {
  // Collects the tags of each video in the program and keeps those that start with BASE_TOOL_ or
  // REQUIRED_TOOL_; the anchor `^` leaves out tags such as MACRO_OBJECTIVE_RELAX. An unknown video
  // key adds no tags here, because the 'videos of programs' row already reports it.
  const tools = videosOfProgram(program)
    .flatMap(key => videos.find(video => video.key === key)?.tags ?? [])
    .filter(tag => /^(BASE|REQUIRED)_TOOL_/.test(tag));
  // The program may name more tools than its videos need, in any order, but none may be missing.
  // Listing a tool as optional is enough, even when its tag starts with REQUIRED_TOOL_.
  expect([...program.requiredTools, ...(program.optionalTools ?? [])]).toEqual(expect.arrayContaining(tools));
});

it('draws pictures from icons that exist', () => {
  // Pictures are recognised only by having an `icons` property, so any other object in the content
  // with a property of that name would be checked as well.
  const names = findAll(entries, (item): item is Picture => 'icons' in item).flatMap(picture => picture.icons);
  expect(names.filter(name => !(name in icons.icons))).toEqual([]);
});

it('says everything in both languages', () => {
  // Whatever has an `en` property counts as a text and so needs an `fr` string beside it; without
  // one, `trim` below would throw instead of listing the entry.
  const texts = findAll(entries, (item): item is Text => 'en' in item);
  // Trimming makes a text of nothing but spaces count as empty.
  expect(texts.filter(({ en, fr }) => !en.trim() || !fr.trim())).toEqual([]);
});
