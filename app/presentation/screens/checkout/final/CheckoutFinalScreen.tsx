import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useAppDispatch } from "../../../../data/store";
import { getPaymentInstructions } from "../../../../domain/payment/paymentInstructions";
import { isCanceledOrRefunded } from "../../../../domain/payment/paymentState";
import { GTMGateway } from "../../../../integrations/GTMGateway";
import { backButton } from "../../../../platform/backButton";
import { NavigationController } from "../../../../routing/NavigationController";
import type { ScreenProps } from "../../../../routing/routeParams";
import { getCardStore } from "../../../../state/cardStore";
import { reloadProfile } from "../../../../state/customer";
import { appColor } from "../../../../theme/appColor";
import { useSignedIn } from "../../../components/base/useSignedIn";
import { ErrorView } from "../../../components/feedback/ErrorView";
import { Loading } from "../../../components/feedback/Loading";
import { useIgnoreEarlyTaps } from "../../../components/feedback/useIgnoreEarlyTaps";
import { useRedirectGuestsToOrderSearch } from "../../../components/order/useRedirectGuestsToOrderSearch";
import { CollapsiblePaymentGuide } from "./CollapsiblePaymentGuide";
import { FinalActionBar } from "./FinalActionBar";
import { FinalCreateAccountView } from "./FinalCreateAccountView";
import { FinalInformationView } from "./FinalInformationView";
import { OrderSummary } from "./OrderSummary";
import { PlacedOrderView } from "./PlacedOrderView";
import { usePlacedOrder } from "./usePlacedOrder";
import { useReopenOrderAfterRestart } from "./useReopenOrderAfterRestart";
import { useReportPurchase } from "./useReportPurchase";

/** Shows the result of an order and how to pay it. Until the order is loaded, the data from the checkout is shown. */
export function CheckoutFinalScreen({ route: { params } }: ScreenProps<"CheckoutFinal">) {
  const isMember = useSignedIn();
  const { order, isLoading, isCheckingPayment, isGuestEmailMissing, reload } = usePlacedOrder(params);
  const instructions = order && getPaymentInstructions(order);
  const wasCanceled = isCanceledOrRefunded(instructions?.state);
  const hasCheckoutData = params.paymentMethod !== undefined;
  const hasNothingToShow = !order && !hasCheckoutData;

  useReportPurchase(params, order, isCheckingPayment);
  // If a wallet returns to another browser than the one in which the shopper ordered, neither login nor order is known.
  useRedirectGuestsToOrderSearch(isGuestEmailMissing && !hasCheckoutData, "orderNumberInEmail");
  useReopenOrderAfterRestart(params, instructions?.isPaymentDue);
  useRefreshMemberData({
    hasNewCard: isMember && params.refreshCard,
    hasReturnedPoints: isMember && wasCanceled,
  });
  useEffect(() => GTMGateway.sendV2ScreenViewEvent("CheckoutFinalScreen"), []);
  useFocusEffect(useCallback(() => backButton.onPress(popToFirstScreen), []));
  // Reload the order when the shopper comes back, because it may have been paid or changed on another screen.
  useFocusEffect(reload);
  useIgnoreEarlyTaps();

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        {hasNothingToShow && !isLoading && !isGuestEmailMissing && <ErrorView onRetry={reload} />}
        {!order && hasCheckoutData && (
          <PlacedOrderView
            placedOrder={params}
            isLoading={isLoading}
            isSignInNeeded={isGuestEmailMissing}
            onRetry={reload}
          />
        )}
        {order && instructions && (
          <>
            <FinalInformationView
              order={order}
              instructions={instructions}
              isCheckingPayment={isCheckingPayment}
              placedOrder={params}
              onTransferReported={reload}
            />
            {!isMember && <FinalCreateAccountView />}
            <OrderSummary order={order} />
            {!wasCanceled && !instructions.isTransferReported && (
              <CollapsiblePaymentGuide order={order} instructions={instructions} />
            )}
          </>
        )}
      </ScrollView>
      <FinalActionBar placedOrder={params} order={order} />
      <Loading notFull loading={isLoading && hasNothingToShow} />
    </View>
  );
}

function useRefreshMemberData({ hasNewCard, hasReturnedPoints }: { hasNewCard?: boolean; hasReturnedPoints: boolean }) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (hasNewCard) dispatch(getCardStore());
  }, [dispatch, hasNewCard]);
  useEffect(() => {
    if (hasReturnedPoints) dispatch(reloadProfile());
  }, [dispatch, hasReturnedPoints]);
}

function popToFirstScreen() {
  NavigationController.popToTop();
  return true;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.Hex.HexF5F5F5 },
  content: { flexGrow: 1, gap: 16, padding: 16, paddingBottom: 32 },
});
