import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Order } from "../../../../domain/order/orderRecords";
import type { Instructions } from "../../../../domain/payment/instructions";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { PaymentGuideView } from "../../../components/payment/PaymentGuideView";
import { FoldingHead } from "../FoldingHead";

type Props = { order: Order; instructions: Instructions };

/** The steps to pay, for who wants to read them. */
export function FinalGuide({ order, instructions }: Props) {
  const [isOpen, setOpen] = useState(false);
  if (!instructions.guide) return null;
  return (
    <View style={styles.card}>
      <FoldingHead title={getString("paymentGuide")} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      {isOpen && <PaymentGuideView order={order} instructions={instructions} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: appDimension.Spacing.Large, borderRadius: 16, backgroundColor: appColor.White },
});
