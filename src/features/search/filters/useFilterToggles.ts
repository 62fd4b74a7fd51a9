/*
 * Wraps the stored value of one filter section in a hook that gives the selection and a function
 * to toggle it. Choices and coaches are lists of ids, a checkbox is a boolean. Toggles pass an
 * updater, so they build on the value it receives and not on the one last rendered.
 */
import type { SearchContentType } from '~/core/schemaEnums';
import {
  useCoachFilterContext,
  useMultipleChoicesFilterContext,
  useSingleCheckboxFilterContext,
} from '../searchOptionsState';

/** In the order in which they were chosen. */
const toggle = (ids: string[] = [], id: string) =>
  ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id];

/**
 * With ['a', 'b'] stored, toggling 'a' leaves ['b'], and toggling it again gives ['b', 'a'].
 */
export function useMultipleChoicesFilters(contentType: SearchContentType, sectionId: string) {
  const [selectedFilterChoicesIds, setIds] = useMultipleChoicesFilterContext(contentType, sectionId);
  return { selectedFilterChoicesIds, toggleChoice: (choiceId: string) => setIds(ids => toggle(ids, choiceId)) };
}

export function useCoachFilter(contentType: SearchContentType, sectionId: string) {
  const [selectedCoachesIds, setIds] = useCoachFilterContext(contentType, sectionId);
  return { selectedCoachesIds, toggleCoach: (coachId: string) => setIds(ids => toggle(ids, coachId)) };
}

/**
 * A checkbox never touched is undefined, which reads as false and becomes true on the first
 * toggle.
 */
export function useSingleCheckboxFilter(contentType: SearchContentType, sectionId: string) {
  const [isSingleCheckboxSelected = false, setIsSelected] = useSingleCheckboxFilterContext(contentType, sectionId);
  return { isSingleCheckboxSelected, toggleSingleCheckbox: () => setIsSelected(isSelected => !isSelected) };
}
