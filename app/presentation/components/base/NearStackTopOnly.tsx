import {
  createContext,
  type ReactNode,
  useContext,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useState,
} from "react";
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
  const [stateCache] = useState<ScreenStateCache>(() => ({ isWritable: false, values: new Map() }));
  const [height, setHeight] = useState<number>();
  // Use a layout effect, which runs before the removed components write their state into the cache.
  useLayoutEffect(() => {
    if (!isNearTop) stateCache.isWritable = true;
  }, [isNearTop, stateCache]);
  // By now, the restored components have read their state, so clear the cache.
  useEffect(() => {
    if (!isNearTop) return;
    stateCache.isWritable = false;
    stateCache.values.clear();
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
