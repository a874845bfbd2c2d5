import { StyleSheet } from "react-native";
import { CMS } from "../../../config/contentConstants";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { NavigationController } from "../../../routing/NavigationController";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../base/ImageRenderer";
import { Touchable } from "../base/Touchable";

function openAndReloadHomePage() {
  NavigationController.popToTop();
  MainNavigator.openCMSPage(CMS.HOME_PAGE_ID);
}

export const AppHeaderLogo = () => (
  <Touchable accessibilityLabel={getString("kelvanti")} style={styles.area} onPress={openAndReloadHomePage}>
    <ImageRenderer source={appImage.Icons.Logo} style={styles.logo} resizeMode="contain" />
  </Touchable>
);

const styles = StyleSheet.create({
  area: { height: "100%", marginLeft: appDimension.Spacing.Large },
  logo: { width: 135, height: "100%" },
});
