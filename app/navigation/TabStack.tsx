import { type ParamListBase, type RouteProp, useNavigationState } from "@react-navigation/native";
import { createStackNavigator, Header, type StackHeaderProps } from "@react-navigation/stack";
import { type ReactNode, useEffect } from "react";
import { Platform, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { HEADER_HEIGHT } from "../config/homePageSizes";
import { IsNearStackTopContext } from "../presentation/components/base/NearStackTopOnly";
import { useSignedIn } from "../presentation/components/base/useSignedIn";
import { ErrorBoundary, ScreenErrorBoundary } from "../presentation/components/feedback/ErrorBoundary";
import { defaultHeaderConfig, headerHide } from "../presentation/components/header/headerConfig";
import { NavigationController } from "../routing/NavigationController";
import { type RouteName, Routes, routesByTab } from "../routing/Routes";
import type { TabParams } from "../routing/routeParams";
import { AppScreens, createHeaderOptions, getScreenComponent, getScreenResetKey } from "./AppScreens";
import { FocusAwareView, useRestoreFocus } from "./FocusAwareView";

const Stack = createStackNavigator();

const routesOfTabs = Object.values(routesByTab).flat();
const sharedRoutes = (Object.keys(AppScreens) as RouteName[]).filter((name) => !routesOfTabs.includes(name));

export function TabStack({ route: tab }: { route: RouteProp<ParamListBase> }) {
  const isSignedIn = useSignedIn();
  const ownRoutes = routesByTab[tab.name as RouteName] ?? [];
  // Members get another first account screen. The navigator reads this name only once, so the effect replaces it later.
  const initialRouteName = isSignedIn && tab.name === Routes.MoreStack ? Routes.CustomerInfo : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: update the account tab when `isSignedIn` changes.
  useEffect(NavigationController.updateAccountTab, [isSignedIn]);

  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={{ cardStyle: styles.page, header: (props) => <ScreenHeader {...props} /> }}
      screenLayout={({ route, children }) => <ScreenLayout route={route}>{children}</ScreenLayout>}
    >
      {[...ownRoutes, ...sharedRoutes].map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={() => getScreenComponent(name)}
          options={() => createHeaderOptions(name, tab.params as TabParams)}
        />
      ))}
    </Stack.Navigator>
  );
}

/** If more screens than this cover a screen, its header and the content of `NearStackTopOnly` are removed to save memory. */
const RENDERED_SCREENS_BELOW = 2;

/** Resets the screen if new parameters make it show something else, such as another order. */
function ScreenLayout({ route, children }: { route: RouteProp<ParamListBase>; children: ReactNode }) {
  useRestoreFocus();
  // If several screens cover this one, `NearStackTopOnly` removes its content to save memory.
  const isNearStackTop = useIsNearStackTop(route);
  return (
    <FocusAwareView role="main" style={styles.page}>
      <IsNearStackTopContext value={isNearStackTop}>
        <ScreenErrorBoundary key={getScreenResetKey(route.name as RouteName, route.params)}>
          {children}
        </ScreenErrorBoundary>
      </IsNearStackTopContext>
    </FocusAwareView>
  );
}

function useIsNearStackTop({ key }: RouteProp<ParamListBase>): boolean {
  return useNavigationState(({ routes, index }) => {
    const ownIndex = routes.findIndex((route) => route.key === key);
    // A screen that is sliding out is no longer in `routes`, but is still visible.
    return ownIndex < 0 || ownIndex >= index - RENDERED_SCREENS_BELOW;
  });
}

/** If several screens cover this header, it is removed to save memory. */
function ScreenHeader(props: StackHeaderProps) {
  const { options } = props;
  const isNearStackTop = useIsNearStackTop(props.route);
  const hasTitle = Boolean(options.headerTitle ?? options.title);
  // Without a title, the navigation library would render an empty heading.
  const shownOptions = hasTitle ? options : { ...options, headerTitle: () => null };
  // If a screen's own title or button throws an error, the default header still lets the shopper go back.
  const fallbackOptions = { ...defaultHeaderConfig, title: options.title };
  return (
    <FocusAwareView role="banner">
      <ErrorBoundary
        resetKey={options}
        renderFallback={() => <HeaderWithStatusBar {...props} options={fallbackOptions} />}
      >
        {isNearStackTop && <HeaderWithStatusBar {...props} options={shownOptions} />}
      </ErrorBoundary>
    </FocusAwareView>
  );
}

/** Adds the height of Android's status bar here, because it can still be unknown at app launch. */
function HeaderWithStatusBar(props: StackHeaderProps) {
  const { top } = useSafeAreaInsets();
  const { options } = props;
  if (Platform.OS !== "android" || options.headerStyle === headerHide) return <Header {...props} />;
  const headerStyle = [options.headerStyle, { height: HEADER_HEIGHT + top }];
  return <Header {...props} options={{ ...options, headerStyle }} />;
}

// Without `flex`, browsers give a screen the height of its content, and the header and buttons scroll away.
const styles = StyleSheet.create({ page: { flex: 1 } });
