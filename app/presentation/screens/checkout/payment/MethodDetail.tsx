import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { appImage } from "../../../../theme/appImage";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { MethodIcon } from "./MethodIcon";

type Props = {
  method: PaymentMethod;
  note?: string;
  children?: ReactNode;
};

export const MethodDetail = ({ method, note, children }: Props) => (
  <View style={styles.frame}>
    <View style={styles.row}>
      <MethodIcon method={method} />
      <View style={styles.texts}>
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
          {method.title}
        </TextPrimary>
        {note && <TextPrimary color={appColor.Hex.Hex686868}>{note}</TextPrimary>}
      </View>
      <appImage.Icons.RadioButton />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  frame: { gap: 12, padding: 12, borderWidth: 1, borderRadius: 12, borderColor: appColor.Hex.HexD4D5D9 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  texts: { flex: 1 },
});
