import { StyleSheet, View } from "react-native";
import { AUTHEN_TYPE } from "../../../../config/memberConstants";
import { formatRupiah } from "../../../../domain/formatRupiah";
import { getPaymentInstructions } from "../../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE } from "../../../../domain/payment/paymentMethods";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { BlackButton } from "../../../components/base/BlackButton";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { DetailRow } from "../../../components/order/OrderParts";
import { FinalNotifEmailView } from "./FinalNotifEmailView";
import { PaymentBox } from "./PaymentBox";
import { ResultCard } from "./ResultCard";

type Props = {
  placed: PlacedOrder;
  isLoading: boolean;
  /** The order is a member's, whose login has ended. */
  isLoginMissing: boolean;
  onRetry: () => void;
};

/** What the checkout itself knows of its order, for as long as the back end doesn't show it. */
export function MadeOrderView({ placed, isLoading, isLoginMissing, onRetry }: Props) {
  const { orderId, guestEmail, paymentMethod, total } = placed;
  // The shop's accounts are the same for all orders.
  const isByHand = paymentMethod?.code === PAYMENT_METHOD_CODE.BANK_TRANSFER;
  const known = { entity_id: Number(orderId), grand_total: total, payment: { method: paymentMethod?.code } };
  const [text, action, act] = isLoginMissing
    ? (["signInForOrderDetails", "signIn", signIn] as const)
    : (["orderDetailsNotLoaded", "tryAgain", onRetry] as const);
  return (
    <ResultCard state="waiting" title={getString("orderPlaced")}>
      <TextPrimary textAlign="center">{getString(isLoading ? "orderDetailsLoading" : text)}</TextPrimary>
      <View style={styles.facts}>
        <DetailRow label={getString("referenceNumber")} value={String(orderId ?? "")} />
        <DetailRow label={getString("paymentMethod")} value={paymentMethod?.title ?? ""} />
        {!isByHand && total !== undefined && <DetailRow label={getString("total")} value={formatRupiah(total)} />}
      </View>
      {isByHand && <PaymentBox order={known} instructions={getPaymentInstructions(known)} />}
      <FinalNotifEmailView place={guestEmail} isCollected={false} />
      {!isLoading && (
        <BlackButton title={getString(action)} height={44} borderRadius={22} style={styles.button} onPress={act} />
      )}
    </ResultCard>
  );
}

/** Back on this page, the member sees the order. */
const signIn = () =>
  NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN, goToConfirmation: () => {} });

const styles = StyleSheet.create({
  facts: { alignSelf: "stretch", gap: appDimension.Spacing.Medium },
  button: { paddingHorizontal: 32 },
});
