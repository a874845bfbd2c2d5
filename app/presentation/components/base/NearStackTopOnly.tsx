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

/** False for a page that lies deep below others. */
export const IsNearStackTopContext = createContext(true);

/**
 * For what a page draws most of: it goes while the page lies deep below others, so that a long way back costs no more than
 * a short one. It keeps its room, and with it the page its place; `useLoad` and `useRestorableState` keep what it knows. It is
 * back before the shopper is.
 */
export function NearStackTopOnly({ children }: { children: ReactNode }) {
  const isNear = useDeferredValue(useContext(IsNearStackTopContext));
  const [memory] = useState<ScreenStateCache>(() => ({ isWritable: false, values: new Map() }));
  const [height, setHeight] = useState<number>();
  // The parts write before they have gone for good, and read while they are drawn again.
  useLayoutEffect(() => {
    if (!isNear) memory.isWritable = true;
  }, [isNear, memory]);
  useEffect(() => {
    if (!isNear) return;
    memory.isWritable = false;
    memory.values.clear();
  }, [isNear, memory]);
  return (
    <View
      style={[styles.room, !isNear && { height }]}
      onLayout={({ nativeEvent }) => {
        // A hidden page has no height.
        if (isNear && nativeEvent.layout.height > 0) setHeight(nativeEvent.layout.height);
      }}
    >
      {isNear && <ScreenStateCacheContext value={memory}>{children}</ScreenStateCacheContext>}
    </View>
  );
}

const styles = StyleSheet.create({ room: { flexGrow: 1 } });
