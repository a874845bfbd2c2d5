import { StyleSheet } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";

type Props = {
  /** Closes this page alone. Without it the whole stack closes down to its first page. */
  isProductSizeGuide?: boolean;
  /** Closes in a way of its own. */
  onPress?: () => void;
};

export const AppHeaderCancelIcon = ({ isProductSizeGuide = false, onPress }: Props) => (
  <Touchable
    accessibilityLabel={getString("tutup")}
    style={styles.area}
    hitSlop={10}
    onPress={onPress ?? (isProductSizeGuide ? NavigationController.goBack : NavigationController.popToTop)}
  >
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
