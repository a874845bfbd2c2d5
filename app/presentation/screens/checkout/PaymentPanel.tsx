import { useState } from "react";
import { StyleSheet } from "react-native";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { PageFailure } from "../../components/feedback/PageFailure";
import { Card } from "./Card";
import { MethodSheet } from "./MethodSheet";
import type { PaymentState } from "./usePaymentChoice";

/** How the order is paid: the chosen method, what it needs to know, and the way to another one. */
export function PaymentPanel({ choice }: { choice: PaymentState }) {
  const [isChoosing, setChoosing] = useState(false);
  return (
    <Card title={getString("paymentMethod2")}>
      {choice.error && <PageFailure onRetry={choice.reload} />}
      <Touchable style={styles.method} onPress={() => setChoosing(true)}>
        <TextPrimary fontWeight="600" style={styles.grow}>
          {choice.method?.title ?? NOTHING_CHOSEN}
        </TextPrimary>
        <TextPrimary fontWeight="600">{getString("chooseAnotherMethod")}</TextPrimary>
        <appImage.Icons.ChevronRightSVG />
      </Touchable>
      {isChoosing && (
        <MethodSheet
          sections={choice.sections}
          chosen={choice.method}
          onChoose={(method) => {
            setChoosing(false);
            choice.chooseMethod(method);
          }}
          onClose={() => setChoosing(false)}
        />
      )}
    </Card>
  );
}

const NOTHING_CHOSEN = "Belum dipilih";

const styles = StyleSheet.create({
  method: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 44 },
  grow: { flex: 1 },
});
