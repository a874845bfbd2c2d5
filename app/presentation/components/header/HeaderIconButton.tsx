import { StyleSheet, View } from "react-native";
import { HEADER_ICON_WIDTH } from "../../../config/homePageSizes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import type { Drawing } from "../../../theme/Drawing";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";

const SIZE = HEADER_ICON_WIDTH - appDimension.Spacing.Small;

type Props = {
  icon: Drawing;
  label: string;
  badge?: number | string;
  onPress?: () => void;
};

export const HeaderIconButton = ({ icon: Icon, label, badge = 0, onPress }: Props) => (
  <Touchable
    accessibilityLabel={badge ? `${label}, ${badge}` : label}
    style={styles.area}
    hitSlop={{ top: 10, bottom: 10, left: 4, right: 4 }}
    onPress={onPress}
  >
    <Icon width={24} height={24} />
    {badge ? (
      <View style={styles.badge}>
        <TextPrimary color={appColor.White} fontSize={appDimension.Font.Mini} fontWeight="800" style={styles.count}>
          {badge}
        </TextPrimary>
      </View>
    ) : null}
  </Touchable>
);

const styles = StyleSheet.create({
  area: {
    width: SIZE,
    height: SIZE,
    marginLeft: appDimension.Spacing.Small,
    alignItems: "center",
    justifyContent: "center",
  },
  badge: {
    position: "absolute",
    top: 2,
    right: 0,
    minWidth: 14,
    height: 14,
    paddingHorizontal: 2,
    borderRadius: 7,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexDA0300,
  },
  count: { lineHeight: 14 },
});
