/** One button on the app's toolkit and nothing else: what the app's own start is compared with. */
import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { registerRootComponent } from 'expo';
import { Pressable, Text } from 'react-native';
import Animated from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { Provider } from 'react-redux';
import styled, { ThemeProvider } from 'styled-components/native';
import { lightTheme } from '~/core/theme/lightTheme';
import { identity } from '~/platform/identity';

const client = new ApolloClient({ cache: new InMemoryCache(), link: new HttpLink({ uri: '/graphql' }) });
const store = configureStore({ reducer: () => ({}) });
const Stack = createStackNavigator();

const Page = styled(Animated.View)`
  flex: 1;
`;

const Screen = () => (
  <Page>
    <Svg viewBox="0 0 24 24" width={24} height={24}>
      <Path d="M4 12h16" stroke="black" />
    </Svg>
    <Pressable accessibilityRole="button" onPress={() => identity.signOut()}>
      <Text>Empty</Text>
    </Pressable>
  </Page>
);

registerRootComponent(() => (
  <Provider store={store}>
    <ApolloProvider client={client}>
      <ThemeProvider theme={lightTheme}>
        <SafeAreaProvider>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Empty" component={Screen} />
            </Stack.Navigator>
          </NavigationContainer>
        </SafeAreaProvider>
      </ThemeProvider>
    </ApolloProvider>
  </Provider>
));
