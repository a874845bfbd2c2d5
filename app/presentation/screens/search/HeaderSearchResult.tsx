import { StyleSheet } from "react-native";
import { HEADER_ICON_WIDTH } from "../../../config/homePageSizes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useWindowWidth } from "../../components/base/windowSize";
import { BACK_BUTTON_SIZE } from "../../components/header/AppHeaderBackImage";

type Props = { currentValue: string; pressSearchHeader: () => void };

/** Looks like the search field, and opens the search screen when it is tapped. */
export function HeaderSearchResult({ currentValue, pressSearchHeader }: Props) {
  const width = useWindowWidth() - BACK_BUTTON_SIZE - HEADER_ICON_WIDTH - appDimension.Spacing.Large;
  return (
    <Touchable
      accessibilityLabel={getString("searchFor", { keyword: currentValue })}
      style={[styles.box, { width }]}
      onPress={pressSearchHeader}
    >
      <appImage.Icons.SearchSVG />
      <TextPrimary numberOfLines={1} fontSize={appDimension.Font.Large} style={styles.text}>
        {currentValue}
      </TextPrimary>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 35,
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    paddingHorizontal: appDimension.Spacing.Medium,
    borderRadius: 4,
    backgroundColor: appColor.Hex.HexEDEDED,
  },
  text: { flex: 1 },
});
