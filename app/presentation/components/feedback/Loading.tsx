import { useContext, useEffect, useRef } from "react";
import { ActivityIndicator, type HostInstance, StyleSheet, View } from "react-native";
import { focus } from "../../../platform/focus";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { TextPrimary } from "../base/TextPrimary";
import { useScreenReaderAnnouncement } from "../base/useScreenReaderAnnouncement";
import { ModalLayer } from "./ModalLayer";

type Props = {
  loading: boolean;
  /** Lets touches through. */
  notFull?: boolean;
  /** Also holds Back and the tabs: only for an order or a payment on its way. */
  blocksNavigation?: boolean;
};

/** The sign of a wait. It lies over its parent, usually the page, whose header and tabs go on working. */
export function Loading({ loading, notFull = false, blocksNavigation = false }: Props) {
  // What a page does below another one is neither seen nor told.
  const isInFront = useContext(IsScreenInFrontContext);
  if (!loading || !(isInFront || blocksNavigation)) return null;
  if (notFull) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.layer]} pointerEvents="none">
        <ActivityIndicator size="large" color={appColor.Hex.HexA1A1A1} />
      </View>
    );
  }
  return blocksNavigation ? (
    <ModalLayer name={getString("loadingText")}>
      <LoadingOverlay />
    </ModalLayer>
  ) : (
    <LoadingOverlay />
  );
}

function LoadingOverlay() {
  const sign = useRef<HostInstance>(null);
  useEffect(() => focus.skipSiblings(sign.current), []);
  useScreenReaderAnnouncement(getString("loadingText"));
  return (
    <View ref={sign} accessibilityViewIsModal style={[StyleSheet.absoluteFill, styles.layer, styles.backdrop]}>
      <View accessibilityRole="alert" style={styles.box}>
        <ActivityIndicator size="small" color={appColor.White} />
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
