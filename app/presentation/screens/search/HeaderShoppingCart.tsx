import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { openCart } from "../../components/header/openCart";
import { ShoppingCartIcon } from "../../components/header/ShoppingCartIcon";

export const HeaderShoppingCart = () => (
  <View style={styles.row}>
    <ShoppingCartIcon onPress={() => openCart()} />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row", marginRight: appDimension.Spacing.Medium } });
