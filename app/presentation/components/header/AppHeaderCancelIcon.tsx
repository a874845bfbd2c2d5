import { StyleSheet } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";

type Props = { isProductSizeGuide?: boolean; onPress?: () => void };

/** Closes all screens of the tab except the first one, or with `isProductSizeGuide` only the current screen. */
export const AppHeaderCancelIcon = ({
  isProductSizeGuide = false,
  onPress = isProductSizeGuide ? NavigationController.goBack : NavigationController.popToTop,
}: Props) => (
  <Touchable accessibilityLabel={getString("tutup")} style={styles.area} hitSlop={10} onPress={onPress}>
    <appImage.Icons.CancelSVG />
  </Touchable>
);

const styles = StyleSheet.create({
  area: {
    width: 28,
    height: 28,
    marginLeft: 10,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
  },
});
