import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { FilterIcon, MagnifyingGlassIcon } from '~/app/atoms/icons/interfaceIcons';
import { navigate } from '~/navigation/navigate';
import type { RootStackParams } from '~/navigation/routes';
import { SearchBarButton } from './SearchBar';

type GoToFiltersButtonProps = {
  /** What the filters page is told, or what to do in place of opening it. */
  filters: RootStackParams['Filters'] | (() => void);
  placeholderText?: string;
  /** Writes the placeholder as plainly as a search. */
  isPlaceholder?: boolean;
  searchQuery?: string;
  totalSelectedFilters?: number;
  /** After the press. */
  onDidPress?: () => void;
};

/** Looks like a search field, and opens the page where one types and filters. */
export function GoToFiltersButton({
  filters,
  placeholderText,
  isPlaceholder = false,
  searchQuery,
  totalSelectedFilters = 0,
  onDidPress,
}: GoToFiltersButtonProps) {
  const { i18n } = useLingui();
  const color = useTheme().colors.text.components.FilterSearchBarWhenButton;
  const placeholder = placeholderText ?? i18n._('Search / Filter');

  function open() {
    if (typeof filters === 'function') filters();
    else navigate('Filters', filters);
    onDidPress?.();
  }

  return (
    <SearchBarButton testID="atom.go_to_filters_button" accessibilityLabel={placeholder} onPress={open}>
      <MagnifyingGlassIcon size={20} color={color} />
      <Query numberOfLines={1} $isFaint={!searchQuery && !isPlaceholder}>
        {searchQuery || placeholder}
      </Query>
      <FilterIcon size={18} color={color} />
      {totalSelectedFilters > 0 && (
        <Badge>
          <Count>{totalSelectedFilters}</Count>
        </Badge>
      )}
    </SearchBarButton>
  );
}

const Query = styled(AppText)<{ $isFaint: boolean }>`
  flex: 1;
  color: ${({ theme }) => theme.colors.text.components.FilterSearchBarWhenButton};
  opacity: ${({ $isFaint }) => ($isFaint ? 0.7 : 1)};
`;

const Badge = styled.View`
  align-items: center;
  justify-content: center;
  width: 24px;
  height: 24px;
  border-radius: 12px;
  background-color: ${({ theme }) => theme.colors.text.components.FilterSearchBarWhenButton};
`;

const Count = styled(AppText).attrs({ allowFontScaling: false })`
  ${({ theme }) => theme.fonts.title_XS.css}
  color: ${({ theme }) => theme.colors.background.components.FilterSearchBarWhenButton};
`;
