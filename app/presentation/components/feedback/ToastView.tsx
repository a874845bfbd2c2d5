import { type Ref, useImperativeHandle, useState } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { SlideIn } from "../base/SlideIn";
import { TextPrimary } from "../base/TextPrimary";
import type { TopToastView } from "./Toast";

/** While it shows, the whole window takes no touches. */
export function ToastView({ ref }: { ref: Ref<TopToastView> }) {
  const [message, setMessage] = useState<string | null>(null);
  const { top } = useSafeAreaInsets();

  useImperativeHandle(ref, () => ({
    show(text, seconds) {
      setMessage(text);
      setTimeout(() => setMessage(null), seconds * 1000);
    },
  }));

  if (message === null) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <SlideIn from="top" style={[styles.pill, { top: Platform.OS === "ios" ? 84 : 50 + top }]}>
        <TextPrimary accessibilityRole="alert" fontSize={10} fontWeight="600" color={appColor.White}>
          {message}
        </TextPrimary>
        <appImage.Icons.ArrowUp />
      </SlideIn>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: "absolute",
    right: 12,
    height: 36,
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.SmallX,
    paddingHorizontal: appDimension.Spacing.MediumX,
    borderRadius: 18,
    backgroundColor: appColor.Hex.Hex11B443,
  },
});
