import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Order } from "../../../../domain/order/orderRecords";
import type { Instructions } from "../../../../domain/payment/instructions";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { appImage } from "../../../../theme/appImage";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { Touchable } from "../../../components/base/Touchable";
import { PaymentGuideView } from "../../../components/payment/PaymentGuideView";

type Props = { order: Order; instructions: Instructions };

/** The steps to pay, for who wants to read them. */
export function FinalGuide({ order, instructions }: Props) {
  const [isOpen, setOpen] = useState(false);
  if (!instructions.guide) return null;
  const Arrow = isOpen ? appImage.Icons.ChevronUpSVG : appImage.Icons.ChevronDownSVG;
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityLabel={getString("paymentGuide")}
        aria-expanded={isOpen}
        style={styles.head}
        onPress={() => setOpen(!isOpen)}
      >
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="700">
          {getString("paymentGuide")}
        </TextPrimary>
        <Arrow />
      </Touchable>
      {isOpen && <PaymentGuideView order={order} instructions={instructions} />}
    </View>
  );
}

const { Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  card: { paddingHorizontal: Large, borderRadius: 16, backgroundColor: appColor.White },
  head: { flexDirection: "row", justifyContent: "space-between", alignItems: "center", minHeight: 52 },
});
