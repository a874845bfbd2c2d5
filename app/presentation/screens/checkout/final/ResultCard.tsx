import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { PaymentState } from "../../../../domain/payment/paymentState";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { AutoFocusHeading } from "../../../components/feedback/AutoFocusHeading";
import { ResultIcon } from "./ResultIcon";

type Props = { state: PaymentState; title: string; children: ReactNode };

export const ResultCard = ({ state, title, children }: Props) => (
  <View style={styles.card}>
    <ResultIcon state={state} />
    <AutoFocusHeading fontSize={appDimension.Font.LargeX} fontWeight="600" textAlign="center">
      {title}
    </AutoFocusHeading>
    {children}
  </View>
);

const { Medium, Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({
  card: {
    alignItems: "center",
    gap: Medium,
    paddingVertical: LargeXX,
    paddingHorizontal: Large,
    borderRadius: 16,
    backgroundColor: appColor.White,
  },
});
