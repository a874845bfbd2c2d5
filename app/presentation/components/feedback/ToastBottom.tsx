/*
 * Shows one message at a time in a green bar near the bottom of the window. `AlertMessage` reaches
 * it through the ref and calls `show`, which stores the toast in `useExpiringToast`; the bar
 * disappears when that time is over or when it is tapped.
 */
import { type Ref, useImperativeHandle } from "react";
import { Pressable, StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { SlideIn } from "../base/SlideIn";
import { TextPrimary } from "../base/TextPrimary";
import type { BottomToast, BottomToastView } from "./AlertMessage";
import { TopLayerPortal } from "./TopLayerPortal";
import { useExpiringToast } from "./useExpiringToast";

export function ToastBottom({ ref }: { ref: Ref<BottomToastView> }) {
  const [toast, setToast] = useExpiringToast<BottomToast>();
  // `show` is the state setter itself, so a new toast replaces the current one instead of waiting
  // behind it.
  useImperativeHandle(ref, () => ({ show: setToast }));

  // Must stay below the hooks, which have to run in each render, also without a toast.
  if (!toast) return null;
  // Hide the toast first, because it could cover a button of the screen that `onPress` opens.
  const handlePress = () => {
    // Only affects the next render. The `toast` of this render still holds the message, so its
    // `onPress` can be called afterwards.
    setToast(null);
    toast.onPress?.();
  };
  return (
    <TopLayerPortal announcement={toast.message}>
      <SlideIn from="bottom" style={styles.container}>
        <Pressable accessibilityRole="alert" style={styles.bar} onPress={handlePress}>
          <appImage.Icons.WhiteCheck width={24} height={24} />
          <TextPrimary fontWeight="600" color={appColor.White} numberOfLines={3} style={styles.message}>
            {toast.message}
          </TextPrimary>
          <TextPrimary fontWeight="600" color={appColor.White}>
            {toast.rightText}
          </TextPrimary>
        </Pressable>
      </SlideIn>
    </TopLayerPortal>
  );
}

const styles = StyleSheet.create({
  container: { position: "absolute", bottom: 110, left: 35, right: 35 },
  bar: {
    minHeight: 56,
    paddingVertical: 8,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 20,
    borderRadius: 32,
    backgroundColor: appColor.Hex.Hex11B443,
    elevation: 2,
  },
  message: { flex: 1, marginHorizontal: appDimension.Spacing.Small },
});
