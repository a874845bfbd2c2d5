/*
 * Shows one short message at a time in a pill near the top of the screen. A service reaches it
 * through the ref: `show` stores the text and its seconds in `useExpiringToast`, whose timer later
 * clears them, and without a toast the component renders nothing. `TopLayerPortal` announces the
 * text to screen readers and, if layers are open, moves the pill into the top one.
 */
import { type Ref, useImperativeHandle } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { SlideIn } from "../base/SlideIn";
import { TextPrimary } from "../base/TextPrimary";
import type { TopToastView } from "./Toast";
import { TopLayerPortal } from "./TopLayerPortal";
import { useExpiringToast } from "./useExpiringToast";

export function ToastView({ ref }: { ref: Ref<TopToastView> }) {
  const [toast, setToast] = useExpiringToast<{ message: string; seconds: number }>();
  const { top } = useSafeAreaInsets();
  // Each call stores a new object, so showing the same text again starts its time from the
  // beginning.
  useImperativeHandle(ref, () => ({ show: (message, seconds) => setToast({ message, seconds }) }));

  if (!toast) return null;
  // On iOS the offset is fixed and leaves the inset out. Elsewhere the inset is added, so a `top`
  // of 24 gives 74.
  const topBelowHeader = Platform.OS === "ios" ? 84 : 50 + top;
  return (
    <TopLayerPortal announcement={toast.message}>
      <View style={StyleSheet.absoluteFill} pointerEvents="none">
        <SlideIn from="top" style={[styles.pill, { top: topBelowHeader }]}>
          <TextPrimary
            accessibilityRole="alert"
            fontSize={10}
            fontWeight="600"
            color={appColor.White}
            style={styles.text}
          >
            {toast.message}
          </TextPrimary>
          <appImage.Icons.ArrowUp />
        </SlideIn>
      </View>
    </TopLayerPortal>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: "absolute",
    right: 12,
    marginLeft: 12,
    minHeight: 36,
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.SmallX,
    paddingHorizontal: appDimension.Spacing.MediumX,
    borderRadius: 18,
    backgroundColor: appColor.Hex.Hex11B443,
  },
  text: { flexShrink: 1 },
});
