/*
 * Shows the outcome of a checkout from the order as the server reports it, not from what the
 * previous screen believed. `CheckoutFinalScreen` loads the order, and `OrderResult` derives the
 * title, the number to pay to and the guide from its status and payment method. The two buttons
 * below don't wait for the order: `openOrder` picks a destination that works with whatever is
 * known by then.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Routes } from "../../../config/Routes";
import { useLoad } from "../../../data/useLoad";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import { paymentGuideOf } from "../../../domain/payment/paymentGuide";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import { paymentStateOf } from "../../../domain/payment/paymentState";
import { NavigationController } from "../../../gateway/NavigationController";
import type { ScreenProps } from "../../../integrations/routeParams";
import { clipboard } from "../../../platform/clipboard";
import { getOrderById } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { ButtonText } from "../../components/base/ButtonText";
import { TextPrimary } from "../../components/base/TextPrimary";
import { getWindowWidth } from "../../components/base/windowSize";
import { Loading } from "../../components/feedback/Loading";
import { PageFailure } from "../../components/feedback/PageFailure";
import { Toast } from "../../components/feedback/Toast";
import { PaymentGuide } from "../../components/payment/PaymentGuide";
import { Card } from "./Card";

/** Says what has become of an order, and how it is paid. It claims nothing before the order has been read. */
export function CheckoutFinalScreen({ route: { params } }: ScreenProps<"CheckoutFinal">) {
  const { orderId, guestEmail } = params;
  // An order is asked for on behalf of a signed-in member or with a guest's email. With neither,
  // `useLoad` gets no id.
  const isKnown = CustomerHelper.isSignedIn() || Boolean(guestEmail);
  const {
    data: order,
    error,
    isLoading,
    reload,
  } = useLoad(getOrderById, isKnown ? orderId : undefined, guestEmail ?? "");
  // Replaces the whole screen, the two buttons included, until a retry succeeds.
  if (error) return <PageFailure onRetry={reload} />;
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        {order?.entity_id && <OrderResult order={order} />}
        <BlackButton
          title={getString("viewOrderStatus")}
          width={getWindowWidth() - 32}
          height={44}
          onPress={() => openOrder(orderId, order)}
        />
        <ButtonText
          title={getString("continueShopping")}
          onPress={() => NavigationController.navigateWithReset(Routes.Home)}
        />
      </ScrollView>
      <Loading notFull loading={isLoading} />
    </View>
  );
}

/**
 * Rendered only for an order with an `entity_id`, so an empty answer shows no result.
 */
function OrderResult({ order }: { order: Order }) {
  const [isGuideOpen, setGuideOpen] = useState(false);
  const helper = new OrderHelper(order);
  const state = paymentStateOf(order.status);
  const isPaidOnDelivery = order.payment?.method === PAYMENT_METHOD_CODE.CASH_ON_DELIVERY;
  // Everything about how to pay hangs on this one value: the number, the deadline and the guide.
  // It stays undefined for an order that is paid, failed or paid on delivery, so none of them can
  // show there.
  const guide = state === "waiting" && !isPaidOnDelivery ? paymentGuideOf(order) : undefined;
  // The first one that isn't empty wins. `||` also passes over an empty string, which `??` would
  // keep.
  const number = helper.billNumber || helper.billKey || helper.vaNumber || helper.permataVaNumber;
  // An order paid on delivery is a success although no money has come in yet: in the state
  // "waiting" it gets the success message, not the title for waiting. If it failed, it says so
  // like the others.
  const title = isPaidOnDelivery && state !== "failed" ? getString("messageSuccess") : TITLES[state];
  const orderName = `Nomor pesanan ${order.increment_id ?? ""}`;
  const deadline = `Lakukan pembayaran sebelum ${helper.paytime}`;
  // The button that calls this shows only if there is a number, so the empty string merely
  // satisfies the type.
  const copy = () => {
    void clipboard.write(number ?? "");
    Toast.showSuccessMessage("Berhasil Disalin");
  };
  return (
    <Card title={title}>
      <TextPrimary>{orderName}</TextPrimary>
      <TextPrimary fontSize={appDimension.Font.LargeX} fontWeight="700">
        {helper.grand_total}
      </TextPrimary>
      {guide && number && (
        <View style={styles.number}>
          <TextPrimary selectable fontSize={appDimension.Font.Large} fontWeight="600" style={styles.grow}>
            {number}
          </TextPrimary>
          <ButtonText title={getString("copy")} onPress={copy} />
        </View>
      )}
      {guide && helper.paytime && <TextPrimary>{deadline}</TextPrimary>}
      {guide && <ButtonText title={getString("paymentGuide")} onPress={() => setGuideOpen(true)} />}
      {guide && isGuideOpen && <PaymentGuide kind={guide} itemCard={order} onPress={() => setGuideOpen(false)} />}
    </Card>
  );
}

/**
 * Tries the most direct way first. A loaded order is handed over whole; a member's order that
 * isn't loaded goes by its id. Otherwise, as for a guest whose order hasn't arrived, the tracking
 * screen opens.
 */
function openOrder(orderId: string | number | undefined, order?: Order) {
  if (order?.entity_id) NavigationController.navigate(Routes.OrderDetail, { order, activeStatus: SEE_WAITING });
  else if (orderId !== undefined && CustomerHelper.isSignedIn()) {
    // `!== undefined` rather than a truth test, so that an id of 0 would still count.
    NavigationController.navigate(Routes.OrderDetail, { orderId });
  } else NavigationController.navigate(Routes.TrackOrders);
}

/**
 * Serves both as a title here and as the `activeStatus` passed to the order's screen, so changing
 * this text changes that parameter too.
 */
const SEE_WAITING = getString("waitingForPayment");
/**
 * Needs one key for each state that `paymentStateOf` can return.
 */
const TITLES = { paid: getString("successPayment"), waiting: SEE_WAITING, failed: "Pembayaran Gagal" };

/**
 * The button's width of the window less 32 allows for the padding of 16 on both sides: 328 in a
 * window of 360. Change them together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.Hex.HexF5F5F5 },
  content: { padding: 16, gap: 16 },
  number: { flexDirection: "row", alignItems: "center", gap: 12 },
  grow: { flex: 1 },
});
