import { useEffect, useRef, useState } from "react";
import { StyleSheet, type TextInputInstance, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { BaseTextInput } from "../form/BaseTextInput";

type Props = {
  quantity: number;
  /** What was asked for last, from which plus and minus count while `quantity` is still the old one. */
  requestedQuantity?: number;
  /** What it is the quantity of, for a screen reader. */
  name?: string;
  /** Asks for another quantity; the stepper shows it once it comes back as `quantity`. */
  onChange: (quantity: number) => void;
};

export function QuantityStepper({ quantity, requestedQuantity = quantity, name = "", onChange }: Props) {
  const [typed, setTyped] = useState<number>();

  // A browser's field can keep the focus after the Enter key. What is typed next takes the place of what came back.
  const field = useRef<TextInputInstance & { select?: () => void }>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new number is selected anew.
  useEffect(() => {
    if (typed === undefined && field.current?.isFocused()) field.current.select?.();
  }, [typed, quantity]);

  const ask = (next: number) => {
    setTyped(undefined);
    onChange(next);
  };
  const endTyping = () => typed !== undefined && ask(typed);
  // On a phone the field still has the focus when a button beside it is pressed.
  const step = (by: number) => ask((typed ?? requestedQuantity) + by);

  return (
    <View style={styles.pill}>
      <Touchable
        accessibilityLabel={getString("decreaseQuantityOf", { name })}
        style={styles.step}
        hitSlop={{ top: 6, bottom: 6, left: 6 }}
        onPress={() => step(-1)}
      >
        <appImage.Icons.CartMinusIconSVG />
      </Touchable>
      <BaseTextInput
        ref={field}
        accessibilityLabel={getString("quantityOf", { name })}
        inputMode="numeric"
        selectTextOnFocus
        style={styles.field}
        value={String(typed ?? quantity)}
        onChangeText={(text) => setTyped(Number.parseInt(text, 10) || 0)}
        onBlur={endTyping}
      />
      <Touchable
        accessibilityLabel={getString("increaseQuantityOf", { name })}
        style={styles.step}
        hitSlop={{ top: 6, bottom: 6, right: 12 }}
        onPress={() => step(1)}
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
