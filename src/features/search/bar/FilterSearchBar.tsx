/*
 * Draws a text field whose text and focus state both belong to the parent. Pressing or focusing
 * the input reports true, while submitting or the back arrow reports false, and the parent's
 * isFocused then decides between arrow and magnifying glass. Typed text goes straight up through
 * setSearchQuery, and erasing sends an empty string the same way.
 */
import { useLingui } from '@lingui/react';
import { Keyboard } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { EraseTextButton } from '~/app/atoms/EraseTextButton/EraseTextButton';
import { LeftArrowFilterIcon, MagnifyingGlassIcon } from '~/app/atoms/icons/interfaceIcons';
import { SimpleTextInput } from '~/app/atoms/SimpleTextInput/SimpleTextInput';
import { SearchBarField } from './SearchBar';

type FilterSearchBarProps = {
  searchQuery: string;
  setSearchQuery: (query: string) => void;
  /** The user is about to type, and sees suggestions in place of the filters. */
  isFocused: boolean;
  onFocusChange: (isFocused: boolean) => void;
};

/** The search field of the filters page. An arrow leads from its suggestions back to the filters. */
export function FilterSearchBar({ searchQuery, setSearchQuery, isFocused, onFocusChange }: FilterSearchBarProps) {
  const { i18n } = useLingui();
  const { colors, hitSlops } = useTheme();
  // Must be a six-digit hex colour, because the placeholder appends B3 to it as alpha, 179 of 255
  // or about 70%.
  const color = colors.text.components.FilterSearchBarWhenField;
  const placeholder = i18n._('Research');

  // The input has no blur handler, so closing the keyboard alone would leave isFocused true.
  function leave() {
    onFocusChange(false);
    Keyboard.dismiss();
  }
  // Only presses are logged, not focus gained in other ways. A press that also focuses the input
  // reports true twice, so onFocusChange must bear repetition.
  function press() {
    void analytics.logFilterSearchBarClick();
    onFocusChange(true);
  }

  return (
    <SearchBarField>
      {isFocused ? (
        <AppPressable accessibilityLabel={i18n._('Back')} hitSlop={hitSlops.s2} onPress={leave}>
          <LeftArrowFilterIcon size={21} color={color} />
        </AppPressable>
      ) : (
        <MagnifyingGlassIcon size={21} color={color} />
      )}
      <Input
        testID="filters.search_input"
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={`${color}B3`}
        startWithLowerCase
        color={color}
        value={searchQuery}
        onChangeText={setSearchQuery}
        returnKeyType="search"
        onPressIn={press}
        onFocus={() => onFocusChange(true)}
        onSubmitEditing={() => onFocusChange(false)}
      />
      {!!searchQuery && <EraseTextButton backgroundColor={color} onErase={() => setSearchQuery('')} />}
    </SearchBarField>
  );
}

const Input = styled(SimpleTextInput)`
  flex: 1;
  min-width: 0;
  padding: 0;
  font-size: 16px;
`;
