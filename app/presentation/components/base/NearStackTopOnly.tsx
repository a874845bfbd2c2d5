import { createContext, type ReactNode, useContext, useDeferredValue, useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type ScreenStateCache, ScreenStateCacheContext } from "../../../data/useRestorableState";

/** False while several other screens cover this screen. */
export const IsNearStackTopContext = createContext(true);

/**
 * Saves memory by removing its children while several other screens cover this screen. The container keeps its height,
 * so that the scroll position stays. The children keep their state with `useRestorableState`:
 *
 * - Covered: 1. React removes the children. 2. `isScreenCovered` becomes true. 3. The children therefore save their state.
 * - Uncovered: 1. The children are rendered with the saved state. 2. `isScreenCovered` becomes false.
 */
export function NearStackTopOnly({ children }: { children: ReactNode }) {
  // Deferred, so that rendering the children again doesn't delay the navigation.
  const isNearTop = useDeferredValue(useContext(IsNearStackTopContext));
  const [stateCache] = useState<ScreenStateCache>(() => ({ isScreenCovered: false, values: new Map() }));
  const [height, setHeight] = useState<number>();
  // Step 2. Only a layout effect runs before step 3, because the children save their state in the cleanup of `useEffect`.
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
