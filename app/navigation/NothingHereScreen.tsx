/*
 * Shows a centred message with one way out, a button to the home screen. It takes no parameters,
 * so the message is the same whichever link led here.
 */
import { StyleSheet, View } from "react-native";
import { BlackButton } from "../presentation/components/base/BlackButton";
import { TextPrimary } from "../presentation/components/base/TextPrimary";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { appColor } from "../theme/appColor";
import { appDimension } from "../theme/appDimension";
import { getString } from "../theme/getString";

/** Where a link leads whose product, brand or category the shop doesn't have. */
export const NothingHereScreen = () => (
  <View style={styles.page}>
    <TextPrimary accessibilityRole="header" fontSize={appDimension.Font.Medium} textAlign="center">
      {getString("nothingHere")}
    </TextPrimary>
    <BlackButton
      title={getString("shopNow")}
      height={44}
      borderRadius={22}
      style={styles.button}
      onPress={() => NavigationController.navigateWithReset(Routes.Home)}
    />
  </View>
);

/**
 * The side padding of 48 keeps a long message away from the edges, and the gap of 20 separates it
 * from the button.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 20,
    paddingHorizontal: 48,
    backgroundColor: appColor.White,
  },
  button: { paddingHorizontal: 32 },
});
