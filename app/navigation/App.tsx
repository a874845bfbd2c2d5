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

export function App() {
  const areFontsLoaded = useIsPoppinsFontReady();
  const [hasStartScreenEnded, setStartScreenEnded] = useState(false);
  // When the fonts are loaded, React first renders the start screen alone, because the deferred value is still false.
  // React then renders the shop in small steps, so that the browser can respond to the shopper in between.
  const isShopRendered = useDeferredValue(areFontsLoaded, false);
  // The start screen covers the shop until both are ready: the shop is rendered, and the start screen has ended.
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
