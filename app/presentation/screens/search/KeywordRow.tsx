import { StyleSheet } from "react-native";
import type { TextPart } from "../../../domain/catalog/suggestionText";
import { appDimension } from "../../../theme/appDimension";
import type { Drawing } from "../../../theme/Drawing";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

type Props = { icon?: Drawing; parts: readonly TextPart[]; onPress: () => void };

export const KeywordRow = ({ icon: Icon, parts, onPress }: Props) => (
  <Touchable style={styles.row} onPress={onPress}>
    {Icon && <Icon width={18} height={18} />}
    <TextPrimary numberOfLines={1} fontSize={appDimension.Font.Medium} style={styles.text}>
      {parts.map(({ text, isBold }, index) => (
        <TextPrimary key={String(index)} fontSize={appDimension.Font.Medium} fontWeight={isBold ? "700" : "400"}>
          {text}
        </TextPrimary>
      ))}
    </TextPrimary>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    paddingHorizontal: appDimension.Spacing.Large,
  },
  text: { flex: 1 },
});
