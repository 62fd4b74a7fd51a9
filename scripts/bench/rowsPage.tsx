/** 300 rows of 15 cards each, as the home pages have them: what scrolling is measured on. */
import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider, useQuery } from '@apollo/client/react';
import { I18nProvider } from '@lingui/react';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ThemeProvider } from 'styled-components/native';
import { Locale, Page } from '~/core/schemaEnums';
import { lightTheme } from '~/core/theme/lightTheme';
import { i18n } from '~/core/translations/i18n';
import { messages } from '~/core/translations/locales/en';
import { APP_GET_PAGE_CATEGORIES } from '~/features/catalogue/documents';
import { Category } from '~/features/catalogue/home/Category';
import { HomePage } from '~/features/catalogue/home/HomePage';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { env } from '~/platform/env';
import { createStore } from '~/store';

const ROWS = 300;
/**
 * Serves twice: as the number of contents asked for in each category, and as the number that a
 * category must have to be used. Shorter ones are dropped, so every row is equally long.
 */
const CARDS = 15;

/**
 * The cache starts empty at each load of the page, so the categories come from the back end before
 * any row appears.
 */
const client = new ApolloClient({
  cache: new InMemoryCache(),
  link: new HttpLink({ uri: `${env.API_BASE_URL}/graphql` }),
});
const Stack = createStackNavigator();
// Done while the module loads, before anything renders, so the first render already has its texts.
// The language is fixed, whatever the browser prefers.
i18n.loadAndActivate({ locale: Locale.En, messages });

function RowsPage() {
  const variables = { page: Page.Training, contentLimit: CARDS, contentOffset: 0 };
  const { data } = useQuery(APP_GET_PAGE_CATEGORIES, { variables });
  // Empty until the answer is there, which also keeps the page in its loading state. The back end
  // must have at least one full category, else no row is ever drawn.
  const full = data?.categoriesByPage.filter(({ contents }) => contents.length === CARDS) ?? [];
  return (
    <HomePage
      pageContext={NavigationTabRef.Training}
      backgroundColor={lightTheme.colors.background.training}
      labelColor={lightTheme.colors.text.overTraining}
      pinnedCategory={null}
      isLoading={full.length === 0}
      hasError={false}
      refetch={async () => {}}
    >
      {full.length > 0 &&
        Array.from({ length: ROWS }, (_, row) => {
          // The few full categories repeat until all rows are filled: with 4 of them, row 5 shows
          // the one at index 1. Each copy gets the row's own id in place of the category's, since
          // the same id on several rows would give React duplicate keys.
          const id = `row-${row}`;
          return (
            <Category key={id} category={{ ...full[row % full.length], id }} pageContext={NavigationTabRef.Training} />
          );
        })}
    </HomePage>
  );
}

// The page is its own entry and brings the providers itself. The theme is fixed to the light one,
// the same that RowsPage takes its colours from.
registerRootComponent(() => (
  <Provider store={createStore()}>
    <ApolloProvider client={client}>
      <I18nProvider i18n={i18n}>
        <ThemeProvider theme={lightTheme}>
          <SafeAreaProvider>
            <NavigationContainer>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="Rows" component={RowsPage} />
              </Stack.Navigator>
            </NavigationContainer>
          </SafeAreaProvider>
        </ThemeProvider>
      </I18nProvider>
    </ApolloProvider>
  </Provider>
));
