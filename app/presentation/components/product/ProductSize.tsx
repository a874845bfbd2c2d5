import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";

type Props = {
  sizeLabel: string;
  isChosen?: boolean;
  isDisabled?: boolean;
  color?: string;
  onPress?: () => void;
};

export function ProductSize({ sizeLabel, isChosen = false, isDisabled = false, color, onPress }: Props) {
  if (!onPress) return <TextPrimary color={color}>{sizeLabel}</TextPrimary>;
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={sizeLabel}
      aria-checked={isChosen}
      disabled={isDisabled}
      pressedOpacity={1}
      style={styles.target}
      onPress={onPress}
    >
      <View
        style={[
          styles.chip,
          sizeLabel.length > 1 && styles.longer,
          isChosen && styles.chosen,
          isDisabled && styles.disabled,
        ]}
      >
        <TextPrimary
          fontSize={appDimension.Font.Medium}
          fontWeight={isChosen ? "500" : "400"}
          color={isChosen ? appColor.White : appColor.Black}
        >
          {sizeLabel}
        </TextPrimary>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: { height: 44, justifyContent: "center" },
  chip: {
    minWidth: 59,
    height: 40,
    paddingHorizontal: 10,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: appColor.Hex.HexD4D5D9,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
  },
  longer: { paddingHorizontal: 7 },
  disabled: { backgroundColor: appColor.Hex.HexEDEDED },
  chosen: { borderColor: appColor.Black, backgroundColor: appColor.Black },
});
