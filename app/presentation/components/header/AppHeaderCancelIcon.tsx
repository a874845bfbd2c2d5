import { StyleSheet } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";

type Props = {
  /** Makes the button go back only one screen. By default, it closes all screens of the tab except the first. */
  isProductSizeGuide?: boolean;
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
