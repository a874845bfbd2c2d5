import { StyleSheet, View } from "react-native";
import { openWishlist } from "../../../integrations/openWishlist";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { HeaderWishlistIcon } from "./HeaderWishlistIcon";

export const HeaderCategory = () => (
  <View style={styles.row}>
    <HeaderWishlistIcon onPress={openWishlist} />
    <Touchable
      accessibilityLabel={getString("search")}
      style={styles.search}
      hitSlop={{ top: 10, bottom: 10, right: 8 }}
      onPress={() => NavigationController.navigate(Routes.SearchGlobal)}
    >
      <appImage.Icons.SearchCatalogSVG />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", marginRight: appDimension.Spacing.Medium },
  search: {
    width: 28,
    height: 28,
    marginLeft: appDimension.Spacing.Tiny,
    alignItems: "center",
    justifyContent: "center",
  },
});
