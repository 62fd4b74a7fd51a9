import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ButtonTrashIcon } from '~/app/atoms/ButtonTrashIcon/ButtonTrashIcon';
import { MagnifyingGlassIcon } from '~/app/atoms/icons/interfaceIcons';
import { Separator } from '~/app/atoms/Separator/Separator';
import { useKeyboardHeight } from '~/core/hooks/useKeyboardHeight';
import type { SearchContentType } from '~/core/schemaEnums';
import { useSearchHistory } from '../history/useSearchHistory';
import { HistoryIcon } from './HistoryIcon';
import { usePopularSearches } from './usePopularSearches';

type FocusedSearchSectionsProps = { contentType: SearchContentType; onPressSearch: (query: string) => void };

/** What one may search for: one's own last searches, then those of others. */
export function FocusedSearchSections({ contentType, onPressSearch }: FocusedSearchSectionsProps) {
  const { i18n } = useLingui();
  const { margins, colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();
  const { displayableSearchHistoryList: history, removeFromHistory } = useSearchHistory(contentType);
  const { popularSearches } = usePopularSearches(contentType);
  const icon = { size: 19, color: colors.text.iconOverPage };

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{
        paddingHorizontal: margins.x4,
        paddingBottom: margins.x6 + Math.max(keyboardHeight, bottom),
      }}
    >
      {history.map(({ query }) => (
        <SearchRow
          key={query}
          icon={<HistoryIcon {...icon} />}
          query={query}
          onPress={() => {
            void analytics.logSearchTextQueryHistoryClick({ query });
            onPressSearch(query);
          }}
        >
          <ButtonTrashIcon
            size={19}
            noPaddingMargin
            accessibilityLabel={`${i18n._('Delete')} ${query}`}
            onPress={() => removeFromHistory(query)}
          />
        </SearchRow>
      ))}
      {popularSearches.length > 0 && (
        <>
          {history.length > 0 && <Line />}
          <Title accessibilityRole="header">{i18n._('Popular searches')}</Title>
        </>
      )}
      {popularSearches.map(({ id, textQuery: { localized: query } }) => (
        <SearchRow
          key={id}
          icon={<MagnifyingGlassIcon {...icon} />}
          query={query}
          onPress={() => {
            void analytics.logSearchTextQuerySuggestionClick({ query });
            onPressSearch(query);
          }}
        />
      ))}
    </ScrollView>
  );
}

type SearchRowProps = { icon: ReactNode; query: string; onPress: () => void; children?: ReactNode };

const SearchRow = ({ icon, query, onPress, children }: SearchRowProps) => (
  <Row>
    <Choice accessibilityLabel={query} onPress={onPress}>
      {icon}
      <Query numberOfLines={1}>{query}</Query>
    </Choice>
    {children}
  </Row>
);

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Choice = styled(AppPressable)`
  flex: 1;
  flex-direction: row;
  align-items: center;
  min-height: 48px;
  gap: ${({ theme }) => theme.margins.x3}px;
`;

const Query = styled(AppText)`
  flex: 1;
  font-weight: ${({ theme }) => theme.fontWeights.semiBold};
`;

const Line = styled(Separator)`
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  margin: ${({ theme }) => `${theme.margins.x6}px 0 ${theme.margins.x2}px`};
`;
