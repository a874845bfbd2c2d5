import { useIsFocused } from "@react-navigation/native";
import { memo, type ReactNode, useState } from "react";
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from "react-native";
import { useSessionId } from "../../../data/useSessionId";
import { isCardMethod } from "../../../domain/payment/paymentMethodDetails";
import { PAYMENT_TYPE } from "../../../domain/payment/paymentMethods";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { useSignedIn } from "../../components/base/useSignedIn";
import { CartPromoSelectionView } from "../../components/cart/CartPromoSelectionView";
import { CartPromoView } from "../../components/cart/CartPromoView";
import { CartRemovalDialog } from "../../components/cart/CartRemovalDialog";
import { Loading } from "../../components/feedback/Loading";
import { dismissKeyboardOnDrag } from "../../components/form/dismissKeyboardOnDrag";
import { RowDivider } from "../../components/order/OrderParts";
import { CheckoutCartView } from "./CheckoutCartView";
import { CheckoutFooterView } from "./CheckoutFooterView";
import { CheckoutPrice } from "./CheckoutPrice";
import { problemBeforePaying } from "./checkoutRules";
import { CheckoutAddressView } from "./delivery/CheckoutAddressView";
import { CheckoutDeliveryView } from "./delivery/CheckoutDeliveryView";
import { CheckoutStoreView } from "./delivery/CheckoutStoreView";
import { CheckoutTypeView } from "./delivery/CheckoutTypeView";
import { LoyaltyPointView } from "./LoyaltyPointView";
import { CheckoutPayment } from "./payment/CheckoutPayment";
import { problemOfAccount } from "./payment/choiceRules";
import { usePayment } from "./payment/usePayment";
import { usePaymentChoice } from "./payment/usePaymentChoice";
import { TermsAndConditionView } from "./TermsAndConditionView";
import { useCheckout } from "./useCheckout";
import { useOrderPlan } from "./useOrderPlan";
import { usePlaces } from "./usePlaces";
import { useSoldOut } from "./useSoldOut";
import { useVisit } from "./useVisit";

/** Where a cart becomes an order: where it goes, how it is paid, what it costs. */
export function CheckoutScreen() {
  // Until the start has found out who is there, and what was chosen before, nothing is missing.
  const isKnown = useSessionId() !== undefined;
  const plan = useOrderPlan();
  return isKnown && plan ? <Checkout /> : <Loading notFull loading />;
}

function Checkout() {
  const isMember = useSignedIn();
  const checkout = useCheckout();
  const guestEmail = isMember ? undefined : checkout.plan.email;
  const choice = usePaymentChoice(checkout);
  const payment = usePayment(checkout, choice, guestEmail);
  const { type, cartTotals, calculated, problemOfPlace: problem } = checkout;
  useVisit(cartTotals, guestEmail);

  const { mark, show } = usePlaces();
  const [isPicking, setPicking] = useState(false);
  const [hasTicked, setTicked] = useState(false);
  const [isMissed, setMissed] = useState(false);
  const hasAccepted = isMember || hasTicked;
  const soldOut = useSoldOut(cartTotals);
  const isWaiting = checkout.isBusy || choice.isBusy || soldOut.isBusy;

  const pay = () => {
    choice.check();
    setMissed(!hasAccepted);
    const unfinished = problemOfAccount(choice);
    if (!unfinished && !hasAccepted) return show("terms");
    // A card leads to the first of its boxes that lacks something.
    if (unfinished && choice.method && !isCardMethod(choice.method)) show("order");
    payment.pay(unfinished);
  };

  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === "ios" ? "padding" : undefined}
      keyboardVerticalOffset={100}
      style={styles.screen}
    >
      <Still isLeaving={!useIsFocused() || payment.isBusy}>
        <ScrollView keyboardDismissMode={dismissKeyboardOnDrag} keyboardShouldPersistTaps="handled">
          {checkout.canPickUp && <CheckoutTypeView chosen={type} onChoose={checkout.chooseType} />}
          <View style={styles.content}>
            <View style={styles.blocks} ref={mark("delivery")}>
              {type === PAYMENT_TYPE.CLICK_AND_COLLECT ? (
                <CheckoutStoreView
                  stores={checkout.stores}
                  chosen={checkout.store}
                  chosenRef={mark("store")}
                  problem={problem}
                  isLoading={checkout.isLookingForStores}
                  onRetry={checkout.reloadStores}
                  onChoose={checkout.chooseStore}
                />
              ) : (
                <>
                  <CheckoutAddressView
                    address={checkout.chosenAddress}
                    problem={problem}
                    onChange={checkout.chooseAddress}
                  />
                  <CheckoutDeliveryView />
                </>
              )}
            </View>
            <View style={styles.order} ref={mark("order")}>
              <LoyaltyPointView points={checkout.points} totals={calculated} />
              <CheckoutPayment choice={choice} isWaiting={isWaiting || checkout.error !== undefined} />
              <View style={[styles.voucher, choice.free && styles.free]}>
                <CartPromoView cart={cartTotals} onPromoPress={() => setPicking(true)} />
              </View>
              <View style={isWaiting && styles.old}>
                <CheckoutPrice cart={cartTotals} totals={calculated} />
              </View>
              <RowDivider />
              <CheckoutCartView cart={cartTotals} onRemoveSoldOut={soldOut.ask} />
            </View>
            <View ref={mark("terms")}>
              <TermsAndConditionView
                isMember={isMember}
                hasAccepted={hasAccepted}
                isMissed={isMissed}
                onChange={(isTicked) => {
                  setTicked(isTicked);
                  setMissed(false);
                }}
              />
            </View>
          </View>
        </ScrollView>
        <CheckoutFooterView
          checkout={checkout}
          isWaiting={isWaiting}
          problem={isWaiting ? undefined : problemBeforePaying({ ...checkout, ...choice })}
          onPay={pay}
          onShow={(place) => (place === "soldOut" ? soldOut.ask() : show(place))}
        />
        <CartPromoSelectionView isOpen={isPicking} cart={cartTotals} onDismiss={() => setPicking(false)} />
        <CartRemovalDialog
          removal={soldOut.isAsking ? { kind: "checkout" } : undefined}
          onConfirm={soldOut.remove}
          onCancel={soldOut.cancel}
        />
      </Still>
      <Loading blocksNavigation loading={payment.isBusy} />
    </KeyboardAvoidingView>
  );
}

/** From the press to the page of its order the checkout keeps its look until it has gone: the cart is the next one by then. */
const Still = memo(
  ({ children }: { isLeaving: boolean; children: ReactNode }) => children,
  (_before, { isLeaving }) => isLeaving,
);

const { Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.Hex.HexF5F5F5 },
  content: { gap: Large, padding: Large, paddingBottom: 2 * Large },
  blocks: { gap: Large },
  order: { borderRadius: 16, backgroundColor: appColor.White },
  voucher: { paddingHorizontal: Large },
  // Only the ways to pay, when they stand above it, keep a distance of their own.
  free: { paddingTop: Large },
  old: { opacity: 0.4 },
});
