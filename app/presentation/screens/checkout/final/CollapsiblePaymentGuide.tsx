import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Order } from "../../../../domain/order/orderRecords";
import type { PaymentInstructions } from "../../../../domain/payment/paymentInstructions";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { PaymentGuideView } from "../../../components/payment/PaymentGuideView";
import { CollapsibleHeader } from "../CollapsibleHeader";

type Props = { order: Order; instructions: PaymentInstructions };

export function CollapsiblePaymentGuide({ order, instructions }: Props) {
  const [isOpen, setOpen] = useState(false);
  if (!instructions.guideBlockId) return null;
  return (
    <View style={styles.card}>
      <CollapsibleHeader title={getString("paymentGuide")} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      {isOpen && <PaymentGuideView order={order} instructions={instructions} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: appDimension.Spacing.Large, borderRadius: 16, backgroundColor: appColor.White },
});
