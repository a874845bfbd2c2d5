import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { memo } from "react";
import { dispatch } from "../gateway/dispatch";
import { ErrorBoundary } from "../presentation/components/feedback/ErrorBoundary";
import { selectTabBar } from "../state/general";
import { AppTabBar } from "./AppTabBar";
import { TabStack } from "./TabStack";
import { tabs } from "./tabs";

const Tabs = createBottomTabNavigator();

export const AppNavigator = memo(function AppNavigator() {
  return (
    <Tabs.Navigator
      backBehavior="history"
      screenOptions={{ headerShown: false }}
      screenListeners={({ route }) => ({ focus: () => dispatch(selectTabBar(route.name)) })}
      tabBar={({ state }) => (
        <ErrorBoundary resetKey={state}>
          <AppTabBar state={state} />
        </ErrorBoundary>
      )}
    >
      {tabs.map(({ stack }) => (
        <Tabs.Screen key={stack} name={stack} component={TabStack} />
      ))}
    </Tabs.Navigator>
  );
});
