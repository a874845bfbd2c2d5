import { StyleSheet } from "react-native";
import { Routes } from "../../config/Routes";
import { NavigationController } from "../../gateway/NavigationController";
import { appColor } from "../theme/appColor";
import { appDimension } from "../theme/appDimension";
import { appImage } from "../theme/appImage";
import { getString } from "../theme/getString";
import { TextButtonWithIcon } from "./TextButtonWithIcon";

const openSearch = () => NavigationController.navigate(Routes.SearchKlevu);

/** Looks like a search field and opens the search page. */
export const HeaderSearchButton = ({ width }: { width: number }) => (
  <TextButtonWithIcon
    title={getString("searchProduct")}
    iconSvg={appImage.Icons.SearchIcon}
    marginLeftIcon={appDimension.Spacing.Small}
    alignStartTitle
    width={width}
    height={32}
    borderRadius={24}
    colorButton={appColor.Hex.HEXF7F7F7}
    colorTitle={appColor.Hex.Hex9F9FA2}
    fontSizeTitle={appDimension.Font.SmallX}
    fontWeightTitle="400"
    style={styles.button}
    onPress={openSearch}
  />
);

// On the narrowest phones the icons beside it keep their size.
const styles = StyleSheet.create({ button: { flexShrink: 1 } });
