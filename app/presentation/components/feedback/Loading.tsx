import { useContext, useEffect, useRef } from "react";
import { ActivityIndicator, type HostInstance, StyleSheet, View } from "react-native";
import { focus } from "../../../platform/focus";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { tapBlockerProps } from "../base/strayTaps";
import { TextPrimary } from "../base/TextPrimary";
import { useScreenReaderAnnouncement } from "../base/useScreenReaderAnnouncement";
import { ModalLayer } from "./ModalLayer";

type Props = {
  loading: boolean;
  notFull?: boolean;
  /** Only for steps that must not be interrupted, such as a payment. */
  blocksNavigation?: boolean;
};

/**
 * Covers a screen while something is loading. The header and tabs still work, unless `blocksNavigation` is set. With
 * `notFull`, there is only a spinner, and the shopper can tap the content below.
 */
export function Loading({ loading, notFull = false, blocksNavigation = false }: Props) {
  // Hide the indicator on a covered screen, otherwise screen readers would announce it.
  const isInFront = useContext(IsScreenInFrontContext);
  const isVisible = loading && (isInFront || blocksNavigation);
  if (!isVisible) return null;
  if (notFull) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.layer]} pointerEvents="none">
        <ActivityIndicator size="large" color={appColor.Hex.HexA1A1A1} />
      </View>
    );
  }
  if (!blocksNavigation) return <LoadingOverlay />;
  return (
    <ModalLayer name={getString("loadingText")}>
      <LoadingOverlay />
    </ModalLayer>
  );
}

function LoadingOverlay() {
  const overlay = useRef<HostInstance>(null);
  useEffect(() => focus.skipCoveredElements(overlay.current), []);
  useScreenReaderAnnouncement(getString("loadingText"));
  return (
    <View
      {...tapBlockerProps}
      ref={overlay}
      accessibilityViewIsModal
      style={[StyleSheet.absoluteFill, styles.layer, styles.backdrop]}
    >
      <View accessibilityRole="alert" style={styles.box}>
        <ActivityIndicator aria-hidden size="small" color={appColor.White} />
        <TextPrimary color={appColor.White} textAlign="center">
          {getString("loadingText")}
        </TextPrimary>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: "center", justifyContent: "center" },
  backdrop: { zIndex: 1, backgroundColor: appColor.Backdrop },
  box: {
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    padding: appDimension.Spacing.LargeXX,
    borderRadius: 16,
    backgroundColor: appColor.Black,
  },
});
