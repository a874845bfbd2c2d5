import { StyleSheet, View } from "react-native";
import { AUTHEN_TYPE } from "../../../../config/memberConstants";
import { formatRupiah } from "../../../../domain/formatRupiah";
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
import { PaymentDetails } from "./PaymentDetails";
import { ResultCard } from "./ResultCard";

type Props = {
  placedOrder: PlacedOrder;
  isLoading: boolean;
  /** Set if the order belongs to a member whose session has expired. */
  isSignInNeeded: boolean;
  onRetry: () => void;
};

/** Shows what the checkout knows about the order, until the order itself is loaded. */
export function PlacedOrderView({ placedOrder, isLoading, isSignInNeeded, onRetry }: Props) {
  const { orderId, guestEmail, paymentMethod, total } = placedOrder;
  // Show the account numbers for bank transfers before the order is loaded, because they are the same for all orders.
  const isBankTransfer = paymentMethod?.code === PAYMENT_METHOD_CODE.BANK_TRANSFER;
  const problemKey = isSignInNeeded ? "signInForOrderDetails" : "orderDetailsNotLoaded";
  return (
    <ResultCard state="waiting" title={getString("orderPlaced")}>
      <TextPrimary textAlign="center">{getString(isLoading ? "orderDetailsLoading" : problemKey)}</TextPrimary>
      <View style={styles.facts}>
        <DetailRow label={getString("referenceNumber")} value={String(orderId ?? "")} />
        <DetailRow label={getString("paymentMethod")} value={paymentMethod?.title ?? ""} />
        {!isBankTransfer && total !== undefined && <DetailRow label={getString("total")} value={formatRupiah(total)} />}
      </View>
      {isBankTransfer && <PaymentDetails total={formatRupiah(total)} instructions={{ code: paymentMethod.code }} />}
      <FinalNotifEmailView email={guestEmail} />
      {!isLoading && (
        <BlackButton
          title={getString(isSignInNeeded ? "signIn" : "tryAgain")}
          height={44}
          borderRadius={22}
          style={styles.button}
          onPress={isSignInNeeded ? openSignInScreen : onRetry}
        />
      )}
    </ResultCard>
  );
}

/** Without the empty `goToConfirmation`, the sign-in would open the home page instead of returning to the order. */
const openSignInScreen = () =>
  NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN, goToConfirmation: () => {} });

const styles = StyleSheet.create({
  facts: { alignSelf: "stretch", gap: appDimension.Spacing.Medium },
  button: { paddingHorizontal: 32 },
});
