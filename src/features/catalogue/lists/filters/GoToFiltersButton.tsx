import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { FilterIcon, MagnifyingGlassIcon } from '~/app/atoms/icons/interfaceIcons';
import { navigate } from '~/navigation/navigate';
import type { RootStackParams } from '~/navigation/routes';

type GoToFiltersButtonProps = {
  /** What the filters page is told. */
  filters: RootStackParams['Filters'];
  searchQuery: string;
  totalSelectedFilters: number;
  /** After the press. */
  onDidPress?: () => void;
};

/** Looks like a search field, and opens the page where one types and filters. */
export function GoToFiltersButton({ filters, searchQuery, totalSelectedFilters, onDidPress }: GoToFiltersButtonProps) {
  const { i18n } = useLingui();
  const color = useTheme().colors.text.components.FilterSearchBarWhenButton;
  const placeholder = i18n._('Search / Filter');

  function open() {
    navigate('Filters', filters);
    onDidPress?.();
  }

  return (
    <Bar testID="atom.go_to_filters_button" accessibilityLabel={placeholder} activeOpacity={0.7} onPress={open}>
      <MagnifyingGlassIcon size={20} color={color} />
      <Query numberOfLines={1} $isPlaceholder={!searchQuery}>
        {searchQuery || placeholder}
      </Query>
      <FilterIcon size={18} color={color} />
      {totalSelectedFilters > 0 && (
        <Badge>
          <Count>{totalSelectedFilters}</Count>
        </Badge>
      )}
    </Bar>
  );
}

const Bar = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  min-height: 48px;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => `${theme.margins.x2}px ${theme.margins.x4}px`};
  border-radius: 100px;
  background-color: ${({ theme }) => theme.colors.background.components.FilterSearchBarWhenButton};
`;

const Query = styled(AppText)<{ $isPlaceholder: boolean }>`
  flex: 1;
  color: ${({ theme }) => theme.colors.text.components.FilterSearchBarWhenButton};
  opacity: ${({ $isPlaceholder }) => ($isPlaceholder ? 0.7 : 1)};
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
