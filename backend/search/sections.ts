/*
 * Works in two directions on the filter sections of a content type: it lists the ones worth
 * offering for a set of cards, and it turns the filters of a request into a single yes-or-no test
 * for a card. Both directions build section ids with the same function, so an id that was offered
 * is recognised when it comes back. Tags and coaches of a card are read through `factsOf`. Bad ids
 * are refused while the test is being built, before it sees a card.
 */
import type { Card } from '../catalogue/cards';
import { tags } from '../catalogue/tags';
import { coaches } from '../catalogue/videos';
import { type FilterSection, filterSections, quickFilters } from '../content/filters';
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import type { ContentSearchParams, SearchContentType } from '../graphql/schemaTypes';
import { translation } from '../graphql/translation';
import { factsOf } from './factsOf';

/**
 * A content type `ABC` with the key `level` gives `abc-level`. The id also serves as the
 * translation key, so changing its form affects both.
 */
const idOf = (contentType: SearchContentType, { key }: FilterSection) => `${contentType.toLowerCase()}-${key}`;

/** What these contents can be narrowed by: only choices that some of them meet, and that not all of them do. */
export function offerSections(contentType: SearchContentType, cards: Card[]) {
  return filterSections[contentType].flatMap((section): object[] => {
    const id = idOf(contentType, section);
    const displayName = translation(id, section.displayName);
    // Offered without looking at the cards, unlike the two other kinds.
    if (section.kind === 'CHECKBOX') {
      return [{ __typename: 'SingleCheckboxFilterSection', id, checkboxDisplayName: displayName }];
    }
    if (section.kind === 'COACHES') {
      // One card is enough for a coach to be offered, but a lone coach leaves nothing to choose,
      // so the section needs two.
      const offered = coaches.all.filter(coach => cards.some(card => hasCoach(card, coach.id)));
      return offered.length > 1 ? [{ __typename: 'CoachFilterSection', id, displayName, coaches: offered }] : [];
    }
    const offered = tagsOf(section).filter(tag => {
      // Of ten cards, a tag on none or on all ten is dropped, and a tag on one to nine stays.
      const count = cards.filter(card => hasTag(card, tag.id)).length;
      return count > 0 && count < cards.length;
    });
    const choices = offered.map(tag => {
      // `indexOf` counts from 0 and gives -1 for a tag that isn't a quick filter, so the first one
      // gets 1 and the others null.
      const order = quickFilters.indexOf(tag.id);
      return { ...tag, quickFilterOrder: order < 0 ? null : order + 1 };
    });
    const description = translation(`${id}-description`, section.description);
    return choices.length > 0
      ? [{ __typename: 'MultipleChoicesFilterSection', id, displayName, description, choices }]
      : [];
  });
}

/** Whether a content meets the filters: any choice of a section will do, but every section counts. */
export function createFilter(
  contentType: SearchContentType,
  { multipleChoicesFilters, coachFilters, singleCheckboxFilters }: ContentSearchParams,
  user: User | undefined,
) {
  const find = (sectionId: string, kind: FilterSection['kind']) => {
    const section = filterSections[contentType].find(candidate => idOf(contentType, candidate) === sectionId);
    // Refuses an unknown id and also a known section of another kind, since a missing section has
    // no kind to match.
    if (section?.kind !== kind) throw badInput(`Unhandled ${kind.toLowerCase()} filter section id: ${sectionId}`);
    return section;
  };
  const check = (ids: string[], known: { id: string }[], kind: 'tag' | 'coach') => {
    // Choices are held against every known one, not just those offered, so a valid choice that no
    // card meets finds nothing instead of failing.
    const unknown = ids.find(id => !known.some(entry => entry.id === id));
    if (unknown !== undefined) throw badInput(`Unknown ${kind} filter choice id: ${unknown}`);
  };

  // Stays empty when no filter is given, and then every card passes.
  const tests: ((card: Card) => boolean)[] = [];
  for (const { sectionId, choicesIds } of multipleChoicesFilters ?? []) {
    check(choicesIds, tagsOf(find(sectionId, 'TAGS')), 'tag');
    // An empty list must add no test: `some` on it is false and would turn every card away.
    if (choicesIds.length > 0) tests.push(card => choicesIds.some(id => hasTag(card, id)));
  }
  for (const { sectionId, coachesIds } of coachFilters ?? []) {
    find(sectionId, 'COACHES');
    check(coachesIds, coaches.all, 'coach');
    if (coachesIds.length > 0) tests.push(card => coachesIds.some(id => hasCoach(card, id)));
  }
  for (const sectionId of singleCheckboxFilters ?? []) {
    const section = find(sectionId, 'CHECKBOX');
    // `find` has already thrown for another kind. This only lets TypeScript see that `rule`
    // exists.
    if (section.kind !== 'CHECKBOX') continue;
    // Without a user nothing counts as done, so every card passes `NOT_DONE`.
    tests.push(section.rule === 'NOT_DONE' ? card => !user?.doneContentIds.includes(card.id) : needsNothing);
  }
  return (card: Card) => tests.every(test => test(card));
}

function tagsOf(section: FilterSection) {
  return section.kind === 'TAGS' ? tags.all.filter(({ type }) => section.tagTypes.includes(type)) : [];
}

const hasTag = (card: Card, tagId: string) => factsOf(card).tagIds.has(tagId);
const hasCoach = (card: Card, coachId: string) => factsOf(card).coaches.some(({ id }) => id === coachId);

/**
 * A mat alone is still nothing: a card with just `BASE_TOOL_MAT`, or with no tool tag, passes, and
 * one more base or required tool fails it.
 */
const needsNothing = (card: Card) =>
  [...factsOf(card).tagIds].every(id => id === 'BASE_TOOL_MAT' || !/^(BASE|REQUIRED)_TOOL_/.test(id));
