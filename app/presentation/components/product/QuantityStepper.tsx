import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { spoken } from "../base/spoken";
import { Touchable } from "../base/Touchable";
import { BaseTextInput } from "../form/BaseTextInput";

type Props = {
  quantity: number;
  /** What it is the quantity of, for a screen reader. */
  name?: string;
  /** Asks for another quantity; the stepper shows it once it comes back as `quantity`. */
  onChange: (quantity: number) => void;
};

export function QuantityStepper({ quantity, name = "", onChange }: Props) {
  const [typed, setTyped] = useState<number>();

  const endTyping = () => {
    // Nothing to ask for. While the back end answers, the plus that the shopper left the field for would be lost.
    if (typed === undefined) return;
    setTyped(undefined);
    onChange(typed);
  };

  return (
    <View style={styles.pill}>
      <Touchable
        accessibilityLabel={`${spoken.less} ${name}`}
        style={styles.step}
        hitSlop={{ top: 6, bottom: 6, left: 6 }}
        onPress={() => onChange(quantity - 1)}
      >
        <appImage.Icons.CartMinusIconSVG />
      </Touchable>
      <BaseTextInput
        accessibilityLabel={`${spoken.quantity} ${name}`}
        inputMode="numeric"
        selectTextOnFocus
        style={styles.field}
        value={String(typed ?? quantity)}
        onChangeText={(text) => setTyped(Number.parseInt(text, 10) || 0)}
        onBlur={endTyping}
      />
      <Touchable
        accessibilityLabel={`${spoken.more} ${name}`}
        style={styles.step}
        hitSlop={{ top: 6, bottom: 6, right: 12 }}
        onPress={() => onChange(quantity + 1)}
      >
        <appImage.Icons.CartPlusIconSVG />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: "row", alignItems: "center", borderRadius: 16, backgroundColor: appColor.Hex.HexF1F1F1 },
  step: { width: 32, height: 32, alignItems: "center", justifyContent: "center" },
  field: { width: 28, height: 32, fontSize: appDimension.Font.Small, fontWeight: "600", textAlign: "center" },
});
