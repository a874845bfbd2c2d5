import type { Ref } from "react";
import { type HostInstance, StyleSheet, View } from "react-native";
import { RECEIVING_BANK_LIST } from "../../../domain/payment/receivingBanks";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { FieldError } from "../../components/form/FieldError";
import { useFieldErrorProps } from "../../components/form/useFieldError";

type Props = {
  /** Refers to the first account, which the form focuses if the shopper hasn't chosen an account. */
  ref?: Ref<HostInstance>;
  chosenId?: number;
  /** Without this callback, the choice is read-only. */
  onChoose?: (id: number) => void;
  error?: string;
};

/** Lets the shopper choose which of the shop's bank accounts has received the transfer. */
export function ReceivingBanks({ ref, chosenId, onChoose, error }: Props) {
  const { invalidProps, errorProps } = useFieldErrorProps(error);
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={getString("pilihBankTujuan")} style={styles.banks}>
      <TextPrimary color={appColor.Hex.Hex00000099}>{getString("pilihBankTujuan")}</TextPrimary>
      {RECEIVING_BANK_LIST.map(({ id, name, logo: Logo, accountNumber }, index) => (
        <Touchable
          {...invalidProps}
          key={id}
          ref={index === 0 ? ref : undefined}
          accessibilityRole="radio"
          accessibilityLabel={`${name} ${getString("accountNumber", { number: accountNumber })}`}
          aria-checked={id === chosenId}
          disabled={!onChoose}
          style={[styles.bank, id === chosenId && styles.chosen]}
          onPress={() => onChoose?.(id)}
        >
          <Logo />
          <TextPrimary fontSize={appDimension.Font.Medium}>
            {getString("accountNumber", { number: accountNumber })}
          </TextPrimary>
        </Touchable>
      ))}
      <FieldError {...errorProps} />
    </View>
  );
}

const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  banks: { marginTop: Large, gap: Medium },
  bank: {
    flexDirection: "row",
    alignItems: "center",
    gap: Large,
    minHeight: 56,
    paddingHorizontal: Large,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: appColor.Hex.HexE5E5E5,
    backgroundColor: appColor.White,
  },
  chosen: { borderColor: appColor.Black },
});
