import { type Ref, useEffect, useImperativeHandle, useMemo, useState, useSyncExternalStore } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { appState } from "../../../platform/appState";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { SlideIn } from "../base/SlideIn";
import { TextPrimary } from "../base/TextPrimary";
import type { DropDownMessage, DropDownView } from "./DropDownHolder";
import { TopLayerPortal } from "./TopLayerPortal";

const MIN_DURATION_MS = 4000;
const READING_TIME_PER_LETTER_MS = 65;
/** Long enough to read five lines. The rest of the text is hidden. */
const MAX_DURATION_MS = 10_000;

const ICONS = {
  success: appImage.Icons.CheckCircleSVG,
  error: appImage.Icons.DangerIconSVG,
  info: appImage.Icons.yellowInfoSVG,
};

const isSameMessage = (one: DropDownMessage, other: DropDownMessage) =>
  one.type === other.type && one.title === other.title && one.message === other.message;

const getReadingTime = (text: string) =>
  Math.min(MAX_DURATION_MS, Math.max(MIN_DURATION_MS, text.length * READING_TIME_PER_LETTER_MS));

const removeFirst = (alerts: DropDownMessage[]) => alerts.slice(1);

/**
 * Shows alerts one after the other. Skips an alert that is already visible or queued, because several requests often
 * fail with the same message.
 */
export function DropDownAlert({ ref }: { ref: Ref<DropDownView> }) {
  const [queue, setQueue] = useState<DropDownMessage[]>([]);
  const { top } = useSafeAreaInsets();
  const [alert] = queue;
  const isNextWaiting = queue.length > 1;

  useImperativeHandle(ref, () => ({
    show: (message) =>
      setQueue((alerts) => {
        const isQueued = alerts.some((queued) => isSameMessage(queued, message));
        return isQueued ? alerts : [...alerts, message];
      }),
    closeError: () => setQueue((alerts) => (alerts[0]?.type === "error" ? removeFirst(alerts) : alerts)),
  }));

  // An alert that appears while the shopper is in another browser tab stays until the shopper returns.
  const isAppHidden = useSyncExternalStore(appState.onChange, () => appState.current) === "background";
  // biome-ignore lint/correctness/useExhaustiveDependencies: measure from when the shopper first sees the alert.
  const shownAt = useMemo(() => Date.now(), [alert, isAppHidden]);
  useEffect(() => {
    if (!alert || isAppHidden) return;
    // A long text must not delay the next alert, which may say why a payment has failed.
    const duration = alert.interval || (isNextWaiting ? MIN_DURATION_MS : getReadingTime(alert.message));
    const timer = setTimeout(() => setQueue(removeFirst), shownAt + duration - Date.now());
    return () => clearTimeout(timer);
  }, [alert, isAppHidden, isNextWaiting, shownAt]);

  if (!alert) return null;
  const Icon = ICONS[alert.type];
  const message = alert.message || (alert.type === "error" ? getString("requestFailed") : "");
  return (
    <TopLayerPortal announcement={`${alert.title}. ${message}`}>
      <SlideIn
        key={`${alert.type} ${alert.title} ${alert.message}`}
        from="top"
        style={[styles.container, { top: top + 8 }]}
      >
        <Pressable accessibilityRole="alert" style={styles.card} onPress={() => setQueue(removeFirst)}>
          <Icon width={24} height={24} />
          <View style={styles.texts}>
            <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
              {alert.title}
            </TextPrimary>
            <TextPrimary fontSize={appDimension.Font.SmallX} color={appColor.Hex.Hex535353} numberOfLines={5}>
              {message}
            </TextPrimary>
          </View>
        </Pressable>
      </SlideIn>
    </TopLayerPortal>
  );
}

const styles = StyleSheet.create({
  container: { position: "absolute", zIndex: 1, left: appDimension.Spacing.Medium, right: appDimension.Spacing.Medium },
  card: {
    flexDirection: "row",
    padding: appDimension.Spacing.Large,
    borderRadius: 16,
    backgroundColor: appColor.White,
    boxShadow: "0 4px 16px rgba(0, 0, 0, 0.2)",
  },
  texts: { flex: 1, marginLeft: appDimension.Spacing.Medium },
});
