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

/** False for a screen that is covered by several others. */
export const IsNearStackTopContext = createContext(true);

/**
 * Removes the largest part of a screen while several others cover it, so that memory use doesn't grow with each opened
 * screen. The height and the scroll position stay. `useLoad` and `useRestorableState` restore everything else.
 */
export function NearStackTopOnly({ children }: { children: ReactNode }) {
  const isNear = useDeferredValue(useContext(IsNearStackTopContext));
  const [stateCache] = useState<ScreenStateCache>(() => ({ isWritable: false, values: new Map() }));
  const [height, setHeight] = useState<number>();
  // This layout effect runs before the removed components save their state in their cleanup functions.
  useLayoutEffect(() => {
    if (!isNear) stateCache.isWritable = true;
  }, [isNear, stateCache]);
  // Runs after the restored components have read their state.
  useEffect(() => {
    if (!isNear) return;
    stateCache.isWritable = false;
    stateCache.values.clear();
  }, [isNear, stateCache]);
  return (
    <View
      style={[styles.container, !isNear && { height }]}
      onLayout={({ nativeEvent }) => {
        // A hidden screen reports the height 0.
        if (isNear && nativeEvent.layout.height > 0) setHeight(nativeEvent.layout.height);
      }}
    >
      {isNear && <ScreenStateCacheContext value={stateCache}>{children}</ScreenStateCacheContext>}
    </View>
  );
}

const styles = StyleSheet.create({ container: { flexGrow: 1 } });
