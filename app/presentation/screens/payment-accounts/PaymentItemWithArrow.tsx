import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

type Props = { icon: Drawing; title: string; subTitle?: string; onPress: () => void };

export const PaymentItemWithArrow = ({ icon: Icon, title, subTitle, onPress }: Props) => (
  <Touchable style={styles.row} onPress={onPress}>
    <Icon />
    <View style={styles.texts}>
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
        {title}
      </TextPrimary>
      {subTitle && <TextPrimary color={appColor.Hex.Hex686868}>{subTitle}</TextPrimary>}
    </View>
    <appImage.Icons.ChevronRightSVG width={12} height={12} />
  </Touchable>
);

const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Medium,
    paddingVertical: Medium,
    paddingHorizontal: Large,
    borderBottomWidth: 1,
    borderColor: appColor.Hex.HexE5E5E5,
  },
  texts: { flex: 1 },
});
