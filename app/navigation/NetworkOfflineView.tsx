/*
 * Shows a strip below the header while the device has no connection. It listens to network changes
 * from mount to unmount and draws through TopLayerPortal, which also receives the text as its
 * announcement.
 */
import { useEffect, useState } from "react";
import { Platform, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { network } from "../platform/network";
import { TextPrimary } from "../presentation/components/base/TextPrimary";
import { TopLayerPortal } from "../presentation/components/feedback/TopLayerPortal";
import { appColor } from "../theme/appColor";
import { getString } from "../theme/getString";

export function NetworkOfflineView() {
  // Starts as online, so nothing appears until the listener reports a lost connection.
  const [isOffline, setOffline] = useState(false);
  const { top } = useSafeAreaInsets();
  useEffect(() => network.onChange((isConnected) => setOffline(!isConnected)), []);

  if (!isOffline) return null;
  // Outside iOS the safe area is added: a top inset of 24 puts the strip at 72.
  const headerHeight = Platform.OS === "ios" ? 88 : 48 + top;
  return (
    <TopLayerPortal announcement={getString("internetConnectionLost")}>
      <TextPrimary accessibilityRole="alert" color={appColor.White} style={[styles.strip, { top: headerHeight }]}>
        {getString("internetConnectionLost")}
      </TextPrimary>
    </TopLayerPortal>
  );
}

const styles = StyleSheet.create({
  strip: {
    position: "absolute",
    left: 0,
    right: 0,
    height: 24,
    lineHeight: 24,
    textAlign: "center",
    backgroundColor: appColor.Hex.Hex717272,
  },
});
