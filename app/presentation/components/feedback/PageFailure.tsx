/*
 * Shows a centred message with a button that calls `onRetry`. It has no loading state, so the
 * parent has to replace it while the new attempt runs.
 */
import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../base/BlackButton";
import { TextPrimary } from "../base/TextPrimary";

/** Stands in for a page of which nothing could be loaded. */
export const PageFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.view}>
    <TextPrimary fontSize={appDimension.Font.Medium} style={styles.text}>
      {getString("pageNotLoaded")}
    </TextPrimary>
    <BlackButton title={getString("tryAgain")} height={44} borderRadius={22} style={styles.button} onPress={onRetry} />
  </View>
);

/**
 * `flex: 1` lets the view fill its parent, and the vertical padding keeps some distance if there
 * is little height.
 */
const styles = StyleSheet.create({
  view: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 20,
    paddingHorizontal: 48,
    paddingVertical: 20,
  },
  text: { textAlign: "center" },
  button: { paddingHorizontal: 32 },
});
