import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BaseText } from "../base/BaseText";

export function EmptyView() {
  return (
    <View style={styles.layer}>
      <BaseText accessibilityLiveRegion="polite" style={styles.text}>
        {getString("emptyData")}
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "none", alignItems: "center", justifyContent: "center" },
  text: { fontSize: appDimension.Font.Large, fontWeight: "600", color: appColor.Hex.Hex00000033 },
});
