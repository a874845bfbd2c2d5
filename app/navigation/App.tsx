import { useDeferredValue, useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { Provider } from "react-redux";
import { CMS } from "../config/contentConstants";
import { configureStore } from "../data/configureStore";
import { persistState } from "../data/persistedState";
import { useIsPoppinsFontReady } from "../presentation/components/base/useIsPoppinsFontReady";
import { getWindowHeight, getWindowWidth } from "../presentation/components/base/windowSize";
import { ScreenErrorBoundary } from "../presentation/components/feedback/ErrorBoundary";
import { StartScreen } from "../presentation/screens/start/StartScreen";
import { getCategory } from "../state/category";
import { getCMS } from "../state/home";
import { appColor } from "../theme/appColor";
import { RootContainer } from "./RootContainer";
import { setUpServices } from "./setUpServices";

const store = configureStore();
persistState(store);
setUpServices();

/** Without initial metrics, the application would be laid out twice. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: getWindowWidth(), height: getWindowHeight() },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/**
 * 1. The application renders nothing until the fonts are loaded.
 * 2. The start screen is rendered alone, because the deferred value `isShopRendered` is still false.
 * 3. React renders the shop behind the start screen, in small steps that let the browser respond in between.
 * 4. The start screen disappears when its animation has ended and the shop is rendered.
 */
export function App() {
  const areFontsLoaded = useIsPoppinsFontReady();
  const [hasStartScreenEnded, setStartScreenEnded] = useState(false);
  const isShopRendered = useDeferredValue(areFontsLoaded, false);
  const isStartScreenVisible = areFontsLoaded && !(isShopRendered && hasStartScreenEnded);

  // Request the home page and its menu at once, while the rest of the application is still being rendered.
  useEffect(() => {
    store.dispatch(getCMS(CMS.HOME_PAGE_ID));
    store.dispatch(getCategory());
  }, []);

  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics} style={styles.window}>
        {isShopRendered && (
          <ScreenErrorBoundary>
            <RootContainer />
          </ScreenErrorBoundary>
        )}
        {isStartScreenVisible && <StartScreen onEnd={() => setStartScreenEnded(true)} />}
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({ window: { backgroundColor: appColor.Hex.HexF11A1A } });
