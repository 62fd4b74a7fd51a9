import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import type { RootStackParams, ScreenName, ScreenProps } from '~/navigation/routes';

const Stack = createStackNavigator<RootStackParams>();

type OneScreenProps<Name extends ScreenName> = {
  name: Name;
  page: ComponentType<ScreenProps<Name>>;
  params?: RootStackParams[Name];
};

/** A navigator that knows one page of the app only. */
export const OneScreen = <Name extends ScreenName>({ name, page, params }: OneScreenProps<Name>) => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name={name} component={page} initialParams={params} />
    </Stack.Navigator>
  </NavigationContainer>
);
