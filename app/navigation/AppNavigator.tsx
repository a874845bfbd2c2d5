import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { memo } from "react";
import { Routes } from "../config/Routes";
import { dispatch } from "../gateway/dispatch";
import { lightTab } from "../state/general";
import { AppTabBar } from "./AppTabBar";
import { TabStack } from "./TabStack";

const Tabs = createBottomTabNavigator();

const TABS = [Routes.HomeStack, Routes.BrandStack, Routes.cartStack, Routes.CatalogStack, Routes.MoreStack];

/** The tabs, each with a stack of its own that is built at the first visit. */
export const AppNavigator = memo(function AppNavigator() {
  return (
    <Tabs.Navigator
      backBehavior="history"
      screenOptions={{ headerShown: false }}
      // The bar lights the tab that was recorded last. Back, too, leads to another one.
      screenListeners={({ route }) => ({ focus: () => dispatch(lightTab(route.name)) })}
      tabBar={({ state }) => <AppTabBar state={state} />}
    >
      {TABS.map((name) => (
        <Tabs.Screen key={name} name={name} component={TabStack} />
      ))}
    </Tabs.Navigator>
  );
});
