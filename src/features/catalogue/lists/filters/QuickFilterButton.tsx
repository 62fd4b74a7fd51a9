/*
 * Shows one quick filter as a button that can be switched on and off. Its state isn't kept here
 * but in the shared search context, under the content type and the section, so other controls that
 * read the same section agree with it.
 */
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import type { SearchContentType } from '~/core/schemaEnums';
import { useMultipleChoicesFilterContext } from '~/features/search/searchOptionsState';
import type { QuickFilter } from './quickFilters';

type QuickFilterButtonProps = { quickFilter: QuickFilter; contentType: SearchContentType };

/** Narrows the list under it at once. */
export function QuickFilterButton({ quickFilter: { choice, sectionId }, contentType }: QuickFilterButtonProps) {
  const [chosen = [], setChosen] = useMultipleChoicesFilterContext(contentType, sectionId);
  const isSelected = chosen.includes(choice.id);

  function toggle() {
    // Works from the latest ids, not those of this render, so quick presses don't undo each other.
    // With a and b chosen, pressing a leaves b; pressing it again gives b, a.
    setChosen((ids = []) => (ids.includes(choice.id) ? ids.filter(id => id !== choice.id) : [...ids, choice.id]));
    // Logged when switching off as well as on, and not waited for.
    void analytics.logQuickFilterClick({ filterId: choice.id, filterName: choice.displayName.localized });
  }

  // An empty long name falls back to the short one too, because of `||`.
  return (
    <Button
      title={choice.longDisplayName?.localized || choice.displayName.localized}
      variant={isSelected ? 'primary' : 'tertiary'}
      outline={!isSelected}
      buttonSize="SMALL"
      isSelectable
      aria-pressed={isSelected}
      onPress={toggle}
    />
  );
}

const Button = styled(AppButton)`
  margin-right: ${({ theme }) => theme.margins.x2}px;
`;
