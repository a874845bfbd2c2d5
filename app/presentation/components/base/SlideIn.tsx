import { type ReactNode, useEffect, useState } from "react";
import { Animated, Platform, type StyleProp, type ViewStyle } from "react-native";

type Props = { from: "top" | "bottom"; style?: StyleProp<ViewStyle>; children: ReactNode };

const SLIDE_DISTANCE = 40;

export function SlideIn({ from, style, children }: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: 220, useNativeDriver: Platform.OS !== "web" }).start();
  }, [progress]);
  const startOffset = from === "top" ? -SLIDE_DISTANCE : SLIDE_DISTANCE;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [startOffset, 0] });
  return <Animated.View style={[style, { opacity: progress, transform: [{ translateY }] }]}>{children}</Animated.View>;
}
