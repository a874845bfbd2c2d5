/*
 * Leads an order through the provider's web page and away from it again. There are three ways out:
 * a result from the provider, a confirmed cancellation, and a reload that finds the order already
 * paid. All of them pass through leaveOnce, so the first one wins and later events are ignored.
 * The back button, the header's icon and the closing of the sheet don't leave by themselves but
 * open the same confirmation.
 */
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { canStillPayOnline } from "../../../data/checkout/fetchNextPaymentStep";
import { saveOrder } from "../../../data/checkout/savedOrders";
import { useSend } from "../../../data/useSend";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import type { ProviderResult } from "../../../domain/payment/providerResult";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { openCheckoutFinalScreen, openPlacedOrderDetails } from "../../../integrations/orderScreens";
import { finishPayment } from "../../../integrations/paymentLinks";
import { backButton } from "../../../platform/backButton";
import type { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { Loading } from "../../components/feedback/Loading";
import { ModalDelete } from "../../components/feedback/ModalDelete";
import { useIgnoreEarlyTaps } from "../../components/feedback/useIgnoreEarlyTaps";
import { AppHeaderCancelIcon } from "../../components/header/AppHeaderCancelIcon";
import { ProviderPage } from "../../components/payment/ProviderPage";
import { ProviderSheet } from "../../components/payment/ProviderSheet";

/**
 * Shows the page on which the shopper pays an order. If the shopper closes this page, the shop opens the order, which has
 * a button to pay later. OVO's page is shown in a sheet, because the shopper only enters a PIN there.
 */
export function CheckoutWebScreen({ navigation, route: { params } }: ScreenProps<typeof Routes.CheckoutWeb>) {
  // The address of the page is taken out, because the rest is what gets saved and handed to the
  // next screens.
  const { redirectUrl, ...order } = params;
  const { code, title } = order.paymentMethod;
  const isOvo = code === PAYMENT_METHOD_CODE.OVO;
  const [isConfirmationOpen, setConfirmationOpen] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  // A ref changes at once, whereas isLeaving changes only with the next render. Two events in
  // quick succession would both get past a check of the state.
  const hasLeft = useRef(false);

  // Neither the ref nor the state is set back, so this screen can be left once per mount. The ref
  // must be set before the await, or a second caller could slip in.
  const leaveOnce = async (leave: () => Promise<void>) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    setLeaving(true);
    await leave();
  };
  const finish = (result: ProviderResult, resultUrl: string) =>
    leaveOnce(() => finishPayment(order, result, resultUrl));
  const cancelPayment = () =>
    leaveOnce(async () => {
      // The shopper doesn't want to pay now, so the next app launch needn't open the order again.
      saveOrder({ ...order, state: "closed" });
      await openPlacedOrderDetails(order);
    });

  // The payment may have gone through although the page failed. With the status "processing", for
  // example, the final screen opens, while "pending_payment" changes nothing here and the shopper
  // can go on paying.
  const { send: openOrderIfPaid } = useSend(() => canStillPayOnline(order), {
    isReadOnly: true,
    success: (isUnpaid) => {
      if (!isUnpaid) void leaveOnce(async () => openCheckoutFinalScreen(order));
    },
  });

  useEffect(() => GTMGateway.sendScreenViewEvent("CheckoutWebScreen"), []);
  // The effect hands on what onPress returns, so React uses it as the cleanup when the screen
  // unmounts.
  useEffect(
    () =>
      backButton.onPress(() => {
        setConfirmationOpen(true);
        // Marks the press as handled, as in React Native's BackHandler. Otherwise, the screen
        // would close behind the question.
        return true;
      }),
    [],
  );
  useIgnoreEarlyTaps();
  // A layout effect sets the icon before the screen is painted, so the default back button doesn't
  // flash up first.
  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <AppHeaderCancelIcon onPress={() => setConfirmationOpen(true)} /> });
  }, [navigation]);

  const pageProps = { url: redirectUrl, method: code, onResult: finish, onReload: () => openOrderIfPaid() };
  // While the shopper is leaving, the sheet and the question are removed, but the full page stays
  // mounted together with the loading sign.
  return (
    <View style={styles.screen}>
      {!isOvo && <ProviderPage {...pageProps} label={title} />}
      {isOvo && !isLeaving && (
        <ProviderSheet
          {...pageProps}
          title={getString("verifyOvoTitle")}
          heightRatio={0.6}
          onClose={() => setConfirmationOpen(true)}
        />
      )}
      <ModalDelete
        isVisible={isConfirmationOpen && !isLeaving}
        headerTitle={getString("ovoCancelPaymentTitle")}
        contentTitle={getString(isOvo ? "ovoCancelPaymentContent" : "leavePaymentContent")}
        confirmText={getString("ovoConfirmCancel")}
        cancelText={getString("ovoCancelDisconnect")}
        onAction={cancelPayment}
        onDismiss={() => setConfirmationOpen(false)}
      />
      <Loading loading={isLeaving} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: appColor.White } });
