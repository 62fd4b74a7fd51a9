/*
 * A button for one choice of a filter section, which reads and changes the same stored selection
 * as the section itself. No confirmation follows: a press writes to the shared search options
 * directly.
 */
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import type { SearchContentType } from '~/core/schemaEnums';
import { SelectableButton } from './SelectableButton';
import { useMultipleChoicesFilters } from './useFilterToggles';
import type { QuickFilter } from './useQuickFilters';

type QuickFilterButtonProps = { quickFilter: QuickFilter; contentType: SearchContentType };

/** Narrows the list under it at once. */
export function QuickFilterButton({ quickFilter: { choice, section }, contentType }: QuickFilterButtonProps) {
  const { selectedFilterChoicesIds = [], toggleChoice } = useMultipleChoicesFilters(contentType, section.id);

  // Logged both when the choice is added and when it is removed.
  function toggle() {
    toggleChoice(choice.id);
    void analytics.logQuickFilterClick({ filterId: choice.id, filterName: choice.displayName.localized });
  }

  // An empty long name falls back to the short one too, as || is used.
  return (
    <Button
      title={choice.longDisplayName?.localized || choice.displayName.localized}
      isSelected={selectedFilterChoicesIds.includes(choice.id)}
      onPress={toggle}
    />
  );
}

const Button = styled(SelectableButton)`
  margin-right: ${({ theme }) => theme.margins.x2}px;
`;
