import { type Ref, useImperativeHandle } from "react";
import { Pressable, StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { SlideIn } from "../base/SlideIn";
import { TextPrimary } from "../base/TextPrimary";
import type { BottomToastView } from "./AlertMessage";
import { TopLayerPortal } from "./TopLayerPortal";
import { useToast } from "./useToast";

type Shown = { message: string; seconds: number; rightText: string; onPress?: () => void; opacity: number };

export function ToastBottom({ ref }: { ref: Ref<BottomToastView> }) {
  const [shown, show] = useToast<Shown>();
  useImperativeHandle(ref, () => ({
    show: (message, seconds, rightText, onPress, opacity = 1) =>
      show({ message, seconds, rightText: rightText || getString("ok"), onPress, opacity }),
  }));

  if (!shown) return null;
  // Hides the toast first, because it could cover a button of the next screen.
  const takeStep = () => {
    show(null);
    shown.onPress?.();
  };
  return (
    <TopLayerPortal announcement={shown.message}>
      <SlideIn from="bottom" style={styles.place}>
        <Pressable accessibilityRole="alert" style={[styles.bar, { opacity: shown.opacity }]} onPress={takeStep}>
          <appImage.Icons.WhiteCheck width={24} height={24} />
          <TextPrimary fontWeight="600" color={appColor.White} numberOfLines={3} style={styles.message}>
            {shown.message}
          </TextPrimary>
          <TextPrimary fontWeight="600" color={appColor.White}>
            {shown.rightText === "false" ? "" : shown.rightText}
          </TextPrimary>
        </Pressable>
      </SlideIn>
    </TopLayerPortal>
  );
}

const styles = StyleSheet.create({
  place: { position: "absolute", bottom: 110, left: 35, right: 35 },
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
