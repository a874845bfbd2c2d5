import { type ParamListBase, type RouteProp, useNavigationState } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { StyleSheet } from "react-native";
import { type RouteName, Routes, routesOfTab } from "../config/Routes";
import { useSignedIn } from "../presentation/components/base/useSignedIn";
import { AppScreens, headerOf, type TabParams } from "./AppScreens";

const Stack = createStackNavigator();

const ownedRoutes = Object.values(routesOfTab).flat();
const sharedRoutes = (Object.keys(AppScreens) as RouteName[]).filter((name) => !ownedRoutes.includes(name));

/** Guests can sign in from any tab; from these two members can as well. */
const TABS_WITH_SIGN_IN: readonly string[] = [Routes.HomeStack, Routes.MoreStack];

/** One tab: the routes that it alone has, and those that open on top of any tab. */
export function TabStack({ route: tab }: { route: RouteProp<ParamListBase> }) {
  const isSignedIn = useSignedIn();
  // A sign-in screen that is open outlives the sign-in: it has yet to lead on.
  const isSignInOpen = useNavigationState(({ routes }) =>
    routes.some(({ key, state }) => key === tab.key && state?.routes.some(({ name }) => name === Routes.Authen)),
  );
  const hasSignIn = !isSignedIn || isSignInOpen || TABS_WITH_SIGN_IN.includes(tab.name);
  const routes = new Set([...(routesOfTab[tab.name as RouteName] ?? []), ...sharedRoutes]);
  if (hasSignIn) routes.add(Routes.Authen);

  return (
    <Stack.Navigator
      initialRouteName={tab.name === Routes.MoreStack && isSignedIn ? Routes.CustomerInfo : undefined}
      screenOptions={{ cardStyle: styles.card }}
    >
      {[...routes].map((name) => {
        const entry = AppScreens[name];
        return (
          entry && (
            <Stack.Screen
              key={name}
              name={name}
              // A screen says itself which parameters it reads.
              getComponent={entry.screen as () => ComponentType}
              options={() => headerOf(entry, tab.params as TabParams)}
            />
          )
        );
      })}
    </Stack.Navigator>
  );
}

// Without it the browser gives a screen the height of its content, and header and buttons scroll away with it.
const styles = StyleSheet.create({ card: { flex: 1 } });
