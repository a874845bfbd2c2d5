import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, type GestureResponderEvent, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import type { PullToRefresh as Contract } from "./PullToRefresh";

/** How far the sign has to come down. It follows the finger at half its pace. */
const FAR = 56;
/** What is loaded may be there at once: the shopper still sees that the pull was felt. */
const SEEN_MS = 700;

/** The browser's own pull would load the whole shop anew: `public/index.html` switches it off. */
export const PullToRefresh: typeof Contract = ({ refreshing, onRefresh, style, children }) => {
  const pull = useRef<{ x: number; y: number; length: number }>(undefined);
  const [pulled, setPulled] = useState(0);
  const [isFelt, setFelt] = useState(false);
  useEffect(() => {
    if (!isFelt || refreshing) return;
    const timer = setTimeout(() => setFelt(false), SEEN_MS);
    return () => clearTimeout(timer);
  }, [isFelt, refreshing]);

  const begin = (event: GestureResponderEvent) => {
    const isPull = event.nativeEvent.touches.length === 1 && isAtTop(event);
    pull.current = isPull ? { ...placeOf(event), length: 0 } : undefined;
  };
  const follow = (event: GestureResponderEvent) => {
    const begun = pull.current;
    if (!begun) return;
    const { x, y } = placeOf(event);
    const down = y - begun.y;
    // Who first moves to a side or up is after something else.
    if (begun.length === 0 && down <= Math.abs(x - begun.x)) pull.current = undefined;
    else begun.length = Math.min(Math.max(down / 2, 0), 1.5 * FAR);
    setPulled(begun.length);
  };
  const drop = () => {
    pull.current = undefined;
    setPulled(0);
  };
  const end = () => {
    // What is drawn can lag behind a quick finger.
    const isFar = pull.current !== undefined && pull.current.length >= FAR;
    drop();
    if (!isFar) return;
    setFelt(true);
    onRefresh?.();
  };

  const top = isFelt ? FAR : pulled;
  return (
    <View style={style} onTouchStart={begin} onTouchMove={follow} onTouchEnd={end} onTouchCancel={drop}>
      {children}
      {top > 0 && (
        <View aria-hidden style={[styles.sign, { transform: [{ translateY: top }], opacity: top / FAR }]}>
          <ActivityIndicator color={appColor.Black} animating={isFelt || pulled >= FAR} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
};

function placeOf({ nativeEvent }: GestureResponderEvent) {
  const [touch] = nativeEvent.touches;
  return { x: touch?.pageX ?? 0, y: touch?.pageY ?? 0 };
}

/** Neither the page nor a list inside it can go further up. */
function isAtTop({ target, currentTarget }: GestureResponderEvent): boolean {
  const page = currentTarget as unknown as Element;
  for (let part = target as unknown as Element | null; part && part !== page; part = part.parentElement)
    if (part.scrollTop > 0) return false;
  return true;
}

const SIZE = 40;

const styles = StyleSheet.create({
  sign: {
    position: "absolute",
    top: -SIZE,
    left: "50%",
    width: SIZE,
    height: SIZE,
    marginLeft: -SIZE / 2,
    borderRadius: SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
    boxShadow: "0 1px 6px rgba(0, 0, 0, 0.25)",
    pointerEvents: "none",
  },
});
