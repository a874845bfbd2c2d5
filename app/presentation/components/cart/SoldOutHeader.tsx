import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../base/Heading";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";

export const SoldOutHeader = ({ onRemoveAll }: { onRemoveAll: () => void }) => (
  <View style={styles.header}>
    <Heading fontSize={appDimension.Font.Medium} fontWeight="700">
      {getString("stockHabit")}
    </Heading>
    <Touchable hitSlop={10} onPress={onRemoveAll}>
      <TextPrimary fontWeight="700" color={appColor.Hex.HexEB0029}>
        {getString("Hapus_Semua")}
      </TextPrimary>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: "row", justifyContent: "space-between", alignItems: "center" },
});
