import { HEADER_ICON_WIDTH, SEARCH_BUTTON_HEIGHT } from "../../../config/homePageSizes";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextButtonWithIcon } from "../base/TextButtonWithIcon";
import { useWindowWidth } from "../base/windowSize";

const openSearchScreen = () => NavigationController.navigate(Routes.SearchKlevu);

type Props = {
  iconCount: number;
  leftInset?: number;
};

const FULL_TITLE_WIDTH = 150;

/** Looks like a search field, but opens the search screen. */
export function HeaderSearchButton({ iconCount, leftInset = 0 }: Props) {
  const width = useWindowWidth() - leftInset - iconCount * HEADER_ICON_WIDTH - 2 * appDimension.Spacing.Large;
  return (
    <TextButtonWithIcon
      title={getString(width < FULL_TITLE_WIDTH ? "search" : "searchProduct")}
      iconSvg={appImage.Icons.SearchIcon}
      marginLeftIcon={appDimension.Spacing.Small}
      alignStartTitle
      width={width}
      height={SEARCH_BUTTON_HEIGHT}
      borderRadius={24}
      colorButton={appColor.Hex.HEXF7F7F7}
      colorTitle={appColor.Hex.Hex717272}
      fontSizeTitle={appDimension.Font.SmallX}
      fontWeightTitle="400"
      onPress={openSearchScreen}
    />
  );
}
