import { StyleSheet } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";

export const HeaderShareIcon = ({ onHandelShare }: { onHandelShare: () => void }) => (
  <Touchable accessibilityLabel={getString("share")} style={styles.area} hitSlop={10} onPress={onHandelShare}>
    <appImage.Icons.ShareSVG width={18} height={18} />
  </Touchable>
);

const styles = StyleSheet.create({
  area: {
    width: 28,
    height: 28,
    marginLeft: appDimension.Spacing.Medium,
    marginRight: appDimension.Spacing.Large,
    alignItems: "center",
    justifyContent: "center",
  },
});
