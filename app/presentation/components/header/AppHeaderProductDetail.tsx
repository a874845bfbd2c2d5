import { StyleSheet, View } from "react-native";
import { openWishlist } from "../../../integrations/openWishlist";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appDimension } from "../../../theme/appDimension";
import { BACK_BUTTON_SIZE } from "./AppHeaderBackImage";
import { HeaderSearchButton } from "./HeaderSearchButton";
import { HeaderWishlistIcon } from "./HeaderWishlistIcon";
import { openCart } from "./openCart";
import { ShoppingCartIcon } from "./ShoppingCartIcon";
import { SideMenu } from "./SideMenu";

type Props = {
  /** The screen from which this one was opened. If it is "cartScreen", the cart icon goes back to that cart. */
  screenName?: string;
};

function openMenu() {
  NavigationController.popToTop();
  NavigationController.navigate(Routes.HomeDrawer);
}

export const AppHeaderProductDetail = ({ screenName }: Props) => (
  <View style={styles.row}>
    <HeaderSearchButton iconCount={3} leftInset={BACK_BUTTON_SIZE} />
    <HeaderWishlistIcon onPress={openWishlist} />
    <ShoppingCartIcon onPress={() => openCart(screenName)} />
    <SideMenu onPress={openMenu} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    height: 32,
    marginHorizontal: appDimension.Spacing.Large,
  },
});
