/*
 * Tells the shopper that the content wasn't found and offers a button that resets the navigation
 * to the home screen.
 */
import { StyleSheet, View } from "react-native";
import { BlackButton } from "../presentation/components/base/BlackButton";
import { Heading } from "../presentation/components/base/Heading";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { appColor } from "../theme/appColor";
import { appDimension } from "../theme/appDimension";
import { getString } from "../theme/getString";

/**
 * The button resets instead of adding a screen, so Back from the home screen doesn't lead here
 * again.
 */
export const NotFoundScreen = () => (
  <View style={styles.page}>
    <Heading fontSize={appDimension.Font.Medium} fontWeight="400" textAlign="center">
      {getString("contentNotFound")}
    </Heading>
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
 * The button's height of 44 with a radius of 22 gives it fully round ends.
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
