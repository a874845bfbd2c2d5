import { createContext, type ReactNode, useContext, useDeferredValue, useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type ScreenStateCache, ScreenStateCacheContext } from "../../../data/useRestorableState";

/** False while several other screens cover this screen. */
export const IsNearStackTopContext = createContext(true);

/**
 * Saves memory by removing its children while several other screens cover this screen. The container keeps its height,
 * so that the scroll position stays. `useLoad` and `useRestorableState` restore the data and the state of the children.
 */
export function NearStackTopOnly({ children }: { children: ReactNode }) {
  // Deferred, so that rendering the children again doesn't delay the navigation.
  const isNearTop = useDeferredValue(useContext(IsNearStackTopContext));
  const [stateCache] = useState<ScreenStateCache>(() => ({ isScreenCovered: false, values: new Map() }));
  const [height, setHeight] = useState<number>();
  // `useRestorableState` reads the cache while the children are rendered again, so it can be cleared now. When the
  // children are removed, `useRestorableState` saves their state after this effect, but only if the screen is covered.
  useLayoutEffect(() => {
    stateCache.isScreenCovered = !isNearTop;
    if (isNearTop) stateCache.values.clear();
  }, [isNearTop, stateCache]);
  return (
    <View
      style={[styles.container, !isNearTop && { height }]}
      onLayout={({ nativeEvent }) => {
        // Ignore the height 0, which a hidden screen reports.
        if (isNearTop && nativeEvent.layout.height > 0) setHeight(nativeEvent.layout.height);
      }}
    >
      {isNearTop && <ScreenStateCacheContext value={stateCache}>{children}</ScreenStateCacheContext>}
    </View>
  );
}

const styles = StyleSheet.create({ container: { flexGrow: 1 } });
