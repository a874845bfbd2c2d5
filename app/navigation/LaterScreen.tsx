/*
 * Fills the page with a centred grey message and needs no props, so several routes can share it.
 */
import { StyleSheet, View } from "react-native";
import { TextPrimary } from "../presentation/components/base/TextPrimary";
import { appColor } from "../theme/appColor";
import { appDimension } from "../theme/appDimension";
import { getString } from "../theme/getString";

/** For routes whose screen is still to come. */
export const LaterScreen = () => (
  <View style={styles.page}>
    <TextPrimary fontSize={appDimension.Font.Medium} color={appColor.Hex.Hex777777}>
      {getString("pageNotReady")}
    </TextPrimary>
  </View>
);

/**
 * Without flex: 1 the page would shrink to its text, and the message would no longer be centred
 * vertically.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: appColor.White },
});
