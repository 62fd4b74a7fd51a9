/*
 * Shows the filter form for videos and for programs in two tabs under one header. The selected
 * index is the only local state: it picks the scene and also the content type that the reset
 * button clears. Neither form gets a category or a way back, so a submit opens the results page of
 * its type.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useTheme } from 'styled-components/native';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { SimpleTabBar } from '~/app/atoms/SimpleTabBar/SimpleTabBar';
import { TabView } from '~/app/atoms/TabView/TabView';
import { SearchContentType } from '~/core/schemaEnums';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { FilterSectionsAndSearch } from './FilterSectionsAndSearch';
import { ResetFiltersButton } from './ResetFiltersButton';

/** All that one can train with. */
export function VideosAndProgramsFilters({ pageContext }: { pageContext: NavigationTabRef }) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  // A position in the routes below, so 0 opens on videos. Reordering the routes changes the first
  // tab.
  const [index, setIndex] = useState(0);
  // Each key is both the tab's identity and the content type passed to the form, so it has to stay
  // a SearchContentType value.
  const routes = [
    { key: SearchContentType.Video, title: i18n._('Videos') },
    { key: SearchContentType.Program, title: i18n._('Programs') },
  ];
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerStyle={{ backgroundColor: colors.background.header }}
      headerLeftNode={<HeaderNavigationButton />}
      headerRightNode={<ResetFiltersButton contentType={routes[index].key} />}
      customTitle={i18n._('Search / Filter')}
    >
      <TabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderTabBar={props => <SimpleTabBar {...props} />}
        renderScene={({ route }) => (
          <FilterSectionsAndSearch filterableSearchContentType={{ kind: 'GLOBAL', contentType: route.key }} />
        )}
      />
    </PageWithHeader>
  );
}
