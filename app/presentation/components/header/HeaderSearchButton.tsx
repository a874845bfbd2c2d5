import { Routes } from "../../../config/Routes";
import { NavigationController } from "../../../gateway/NavigationController";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextButtonWithIcon } from "../base/TextButtonWithIcon";
import { useWindowWidth } from "../base/windowSize";
import { HEADER_ICON_ROOM } from "./HeaderIconButton";

const openSearch = () => NavigationController.navigate(Routes.SearchKlevu);

type Props = {
  /** How many icons follow it. */
  icons: number;
  /** Room before the header's right part. */
  left?: number;
};

/** Looks like a search field and opens the search page. It fills the header between its margins. */
export const HeaderSearchButton = ({ icons, left = 0 }: Props) => (
  <TextButtonWithIcon
    title={getString("searchProduct")}
    iconSvg={appImage.Icons.SearchIcon}
    marginLeftIcon={appDimension.Spacing.Small}
    alignStartTitle
    width={useWindowWidth() - left - icons * HEADER_ICON_ROOM - 2 * appDimension.Spacing.Large}
    height={32}
    borderRadius={24}
    colorButton={appColor.Hex.HEXF7F7F7}
    colorTitle={appColor.Hex.Hex9F9FA2}
    fontSizeTitle={appDimension.Font.SmallX}
    fontWeightTitle="400"
    onPress={openSearch}
  />
);
