/*
 * Fills the page with a centred message and a button that leads to the home page through
 * `navigateWithReset`. It takes no props, so the text is the same whatever is missing.
 */
import { StyleSheet, View } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../base/BlackButton";
import { Heading } from "../base/Heading";

/** Says that a product, category or page doesn't exist. */
export const NotFoundView = () => (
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
 * `flex: 1` only centres the content in the whole page if the parent has a height of its own to
 * share out.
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
