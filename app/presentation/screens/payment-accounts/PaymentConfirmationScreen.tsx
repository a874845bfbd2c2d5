import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useLayoutEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import { getCancellationText } from "../../../domain/payment/paymentState";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { backButton } from "../../../platform/backButton";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { AppHeaderBackImage } from "../../components/header/AppHeaderBackImage";
import { DetailRow } from "../../components/order/OrderParts";
import { useOrderFromRoute } from "../../components/order/useOrderFromRoute";
import { ReportedTransfer } from "./ReportedTransfer";
import { TransferForm } from "./TransferForm";

/**
 * Lets the shopper report a bank transfer, or shows the report if the order already has one. Both contain the shop's
 * account numbers, so for a cancelled or refunded order, this screen only says so.
 */
export function PaymentConfirmationScreen({ navigation, route: { params } }: ScreenProps<"PaymentConfirmation">) {
  const { itemCard: initialOrder, onPress: notifyPreviousScreen, backToHome = false } = params;
  useEffect(() => GTMGateway.sendScreenViewEvent("PaymentConfirmationScreen"), []);
  useGoHomeOnBack(navigation, backToHome);

  // The transfer may have been reported on another device, so load the latest order now and after a rejected report.
  const { order = initialOrder, reload } = useOrderFromRoute({ orderId: initialOrder.entity_id, order: initialOrder });
  // After an accepted report, the form stays open, but can't be changed or sent again.
  const handleResponse = (isAccepted: boolean) => {
    notifyPreviousScreen?.(isAccepted);
    if (!isAccepted) reload();
  };

  const cancellationText = getCancellationText(order.status);
  const isReported = Boolean(new OrderHelper(order).isPaymentConfirmation());
  if (!cancellationText && !isReported) {
    return <TransferForm order={order} onSettled={handleResponse} header={<TransferHeader order={order} />} />;
  }
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <TransferHeader order={order} notice={cancellationText} />
      {!cancellationText && <ReportedTransfer order={order} />}
    </ScrollView>
  );
}

function useGoHomeOnBack(navigation: ScreenProps<"PaymentConfirmation">["navigation"], isEnabled: boolean) {
  useLayoutEffect(() => {
    if (isEnabled) navigation.setOptions({ headerLeft: () => <AppHeaderBackImage onPress={goHome} /> });
  }, [navigation, isEnabled]);
  useFocusEffect(useCallback(() => (isEnabled ? backButton.onPress(goHome) : undefined), [isEnabled]));
}

function goHome() {
  NavigationController.navigateWithReset(Routes.HomeStack);
  // Returning true prevents the default action of the device's back button.
  return true;
}

const TransferHeader = ({ order, notice = getString("bankTransfer") }: { order: Order; notice?: string }) => (
  <>
    <TextPrimary fontWeight="600" style={styles.notice}>
      {notice}
    </TextPrimary>
    <View style={styles.band}>
      <DetailRow label={getString("nomorPesanan")} value={order.increment_id ?? ""} weight="700" />
    </View>
  </>
);

const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  content: { paddingHorizontal: Large, paddingTop: 8, paddingBottom: 32 },
  notice: { marginVertical: Large, textAlign: "center" },
  band: { marginHorizontal: -Large, marginBottom: Medium, padding: Large, backgroundColor: appColor.Hex.HexE7F7EC },
});
