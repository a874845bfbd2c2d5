import { StyleSheet } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

export const SizeGuideLink = ({ onPress }: { onPress: () => void }) => (
  <Touchable style={styles.link} onPress={onPress}>
    <appImage.Icons.Ruler />
    <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight="600" textDecorationLine="underline">
      {getString("sizeGuide")}
    </TextPrimary>
  </Touchable>
);

const styles = StyleSheet.create({
  link: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Small, height: 44 },
});
