import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Routes } from "../../../config/Routes";
import { useAppSelector } from "../../../data/store";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { NavigationController } from "../../../gateway/NavigationController";
import { GTMGateway } from "../../../integrations/GTMGateway";
import type { ScreenProps } from "../../../integrations/routeParams";
import { selectGetCartTotals } from "../../../state/cart";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { CartPromoSelectionView } from "../../components/cart/CartPromoSelectionView";
import { CartPromoView } from "../../components/cart/CartPromoView";
import { bottomPanel } from "../../components/feedback/bottomPanel";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { Loading } from "../../components/feedback/Loading";
import { PageFailure } from "../../components/feedback/PageFailure";
import { AddressBlock } from "./AddressBlock";
import { problemBeforePaying } from "./checkoutRules";
import { OrderedItems } from "./OrderedItems";
import { PaymentPanel } from "./PaymentPanel";
import { PriceBlock } from "./PriceBlock";
import { useCheckout } from "./useCheckout";
import { usePayment } from "./usePayment";
import { usePaymentChoice } from "./usePaymentChoice";

/** Where a cart becomes an order: address, way to pay, what it costs. */
export function CheckoutScreen({ route: { params } }: ScreenProps<"Checkout">) {
  const guestEmail = CustomerHelper.isSignedIn() ? undefined : params?.guestEmail;
  const checkout = useCheckout();
  const choice = usePaymentChoice(checkout);
  const payment = usePayment(checkout, choice, guestEmail);
  const cartTotals = useAppSelector((state) => selectGetCartTotals(state).data);
  const [isPicking, setPicking] = useState(false);
  const [hasAccepted, setAccepted] = useState(CustomerHelper.isSignedIn());
  const problem = problemBeforePaying({
    ...checkout,
    ...choice,
    isBusy: checkout.isBusy || choice.isBusy,
    hasAccepted,
  });

  useEffect(() => {
    GTMGateway.sendScreenViewEvent("CheckoutScreen");
    // An order without an e-mail address could never be found again.
    if (!CustomerHelper.isSignedIn() && !guestEmail) NavigationController.replace(Routes.MidCheckout);
  }, [guestEmail]);

  const pay = () => {
    choice.check();
    if (problem) DropDownHolder.showErrorAlert(problem);
    else payment.pay();
  };

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <AddressBlock address={checkout.chosenAddress} onChange={checkout.chooseAddress} />
        {checkout.error && <PageFailure onRetry={checkout.reload} />}
        <PaymentPanel choice={choice} />
        <CartPromoView cart={cartTotals} onPromoPress={() => setPicking(true)} />
        <PriceBlock totals={checkout.totals} />
        <OrderedItems />
        {!CustomerHelper.isSignedIn() && (
          <Touchable
            accessibilityRole="checkbox"
            aria-checked={hasAccepted}
            accessibilityLabel={TERMS}
            style={styles.terms}
            onPress={() => setAccepted(!hasAccepted)}
          >
            {hasAccepted ? <appImage.Icons.BlackCheck width={18} /> : <appImage.Icons.EmptyCheck width={18} />}
            <TextPrimary style={styles.grow}>{TERMS}</TextPrimary>
          </Touchable>
        )}
      </ScrollView>
      <View style={styles.bar}>
        <View style={styles.grow}>
          <TextPrimary color={appColor.Hex.Hex777777}>{getString("total")}</TextPrimary>
          <TextPrimary fontSize={appDimension.Font.Large} fontWeight="700">
            {checkout.amountText}
          </TextPrimary>
        </View>
        <BlackButton
          title={getString("payNow")}
          height={44}
          borderRadius={22}
          style={styles.pay}
          backgroundColor={problem ? appColor.Hex.Hex777777 : appColor.Black}
          onPress={pay}
        />
      </View>
      {isPicking && (
        <CartPromoSelectionView cart={cartTotals} onPromoChange={checkout.reload} onDismiss={() => setPicking(false)} />
      )}
      <Loading notFull loading={checkout.isBusy || choice.isBusy} />
      <Loading isLocking loading={payment.isBusy} />
    </View>
  );
}

const TERMS = "Dengan berbelanja, saya setuju dengan Syarat & Ketentuan dan Kebijakan Privasi dari Kelvanti";

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.Hex.HexF5F5F5 },
  content: { padding: 16, gap: 16, paddingBottom: 32 },
  grow: { flex: 1 },
  terms: { flexDirection: "row", gap: 8, paddingVertical: 8 },
  bar: { ...bottomPanel, flexDirection: "row", alignItems: "center", padding: 16 },
  pay: { paddingHorizontal: 24 },
});
