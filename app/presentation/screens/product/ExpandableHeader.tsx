import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

const { Minus: MinusIcon, Union: PlusIcon } = appImage.Icons;

type Props = { title: string; isExpanded: boolean; onPress: () => void };

export function ExpandableHeader({ title, isExpanded, onPress }: Props) {
  const ToggleIcon = isExpanded ? MinusIcon : PlusIcon;
  return (
    <Touchable aria-expanded={isExpanded} style={styles.header} onPress={onPress}>
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
        {title}
      </TextPrimary>
      <ToggleIcon />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 52,
    marginHorizontal: appDimension.Spacing.Large,
    borderTopWidth: 1,
    borderColor: appColor.Hex.HexEBEBEB,
  },
});
