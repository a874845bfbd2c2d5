import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { render } from "@testing-library/react-native";
import type { ComponentType } from "react";
import { NavigationController } from "./NavigationController";
import type { RouteName } from "./Routes";

const Stack = createStackNavigator();

export const EmptyScreen = () => null;

/** Renders a tab with these screens for tests. The first screen is open. */
export const renderInTab = (screens: { [Name in RouteName]?: ComponentType<never> }, wrapper: ComponentType) =>
  render(
    <NavigationContainer ref={NavigationController.navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Tab">
          {() => (
            <Stack.Navigator>
              {Object.entries(screens).map(([name, Screen]) => (
                <Stack.Screen key={name} name={name} component={Screen as never} />
              ))}
            </Stack.Navigator>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper },
  );
