import { useEffect, useRef, useState } from "react";
import { StyleSheet, type TextInputInstance, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { BaseTextInput } from "../form/BaseTextInput";
import { useSubmitWithoutBlur } from "./typedQuantity";

type Props = {
  quantity: number;
  /**
   * The quantity of the latest request. Further taps count from this number until the back end has updated `quantity`.
   */
  requestedQuantity?: number;
  productName?: string;
  onChange: (quantity: number) => void;
};

export function QuantityStepper({ quantity, requestedQuantity = quantity, productName = "", onChange }: Props) {
  const [typed, setTyped] = useState<number>();

  // In browsers, the field can keep the focus after the Enter key. Select the new number, so that typing replaces it.
  const field = useRef<TextInputInstance & { select?: () => void }>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new number is selected.
  useEffect(() => {
    if (typed === undefined && field.current?.isFocused()) field.current.select?.();
  }, [typed, quantity]);

  const requestQuantity = (next: number) => {
    setTyped(undefined);
    onChange(next);
  };
  const submitTyped = () => typed !== undefined && requestQuantity(typed);
  useSubmitWithoutBlur(typed !== undefined, submitTyped);
  // On phones, a tap on a button doesn't blur the field, so a typed number isn't submitted yet. Count from that number.
  const changeBy = (difference: number) => requestQuantity((typed ?? requestedQuantity) + difference);

  return (
    <View style={styles.pill}>
      <Touchable
        accessibilityLabel={getString("decreaseQuantityOf", { name: productName })}
        style={styles.step}
        hitSlop={{ top: 6, bottom: 6, left: 6 }}
        ignoresStrayTaps
        onPress={() => changeBy(-1)}
      >
        <appImage.Icons.CartMinusIconSVG />
      </Touchable>
      <BaseTextInput
        ref={field}
        accessibilityLabel={getString("quantityOf", { name: productName })}
        inputMode="numeric"
        selectTextOnFocus
        style={styles.field}
        value={String(typed ?? quantity)}
        onChangeText={(text) => setTyped(Number.parseInt(text, 10) || 0)}
        onBlur={submitTyped}
      />
      <Touchable
        accessibilityLabel={getString("increaseQuantityOf", { name: productName })}
        style={styles.step}
        hitSlop={{ top: 6, bottom: 6, right: 12 }}
        ignoresStrayTaps
        onPress={() => changeBy(1)}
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
