/*
 * Lets the shopper choose the delivery, the points, a voucher and a payment method, accept the
 * terms and pay for the cart. CheckoutScreen waits for the saved data and then mounts Checkout,
 * where the checkout state feeds the payment choice, and both feed the payment. The busy flags of
 * these parts are joined into one, which decides whether a problem is looked for and whether the
 * price looks outdated. The footer gets two handlers, one that tries to pay and one that leads to
 * the section with the problem. The content is frozen during a payment and while another screen is
 * in front.
 */
import { useIsFocused } from "@react-navigation/native";
import { memo, type ReactNode, useState } from "react";
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from "react-native";
import { useSessionId } from "../../../data/useSessionId";
import { isCardMethod } from "../../../domain/payment/paymentMethodDetails";
import { PAYMENT_TYPE } from "../../../domain/payment/paymentMethods";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { useSignedIn } from "../../components/base/useSignedIn";
import { CartPromoSelectionView } from "../../components/cart/CartPromoSelectionView";
import { CartPromoView } from "../../components/cart/CartPromoView";
import { CartRemovalDialog } from "../../components/cart/CartRemovalDialog";
import { Loading } from "../../components/feedback/Loading";
import { dismissKeyboardOnDrag } from "../../components/form/dismissKeyboardOnDrag";
import { getConsentError } from "../../components/member/memberFieldErrors";
import { RowDivider } from "../../components/order/OrderParts";
import { CheckoutCartView } from "./CheckoutCartView";
import { CheckoutFooterView } from "./CheckoutFooterView";
import { CheckoutPrice } from "./CheckoutPrice";
import { type CheckoutProblem, findCheckoutProblem } from "./checkoutRules";
import {
  useOpenCartAfterFailedMerge,
  useOpenCartOnBack,
  useReportCheckoutOpened,
  useRequireGuestEmail,
} from "./checkoutScreenHooks";
import { CheckoutAddressView } from "./delivery/CheckoutAddressView";
import { CheckoutDeliveryView } from "./delivery/CheckoutDeliveryView";
import { CheckoutStoreView } from "./delivery/CheckoutStoreView";
import { CheckoutTypeView } from "./delivery/CheckoutTypeView";
import { LoyaltyPointView } from "./LoyaltyPointView";
import { CheckoutPayment } from "./payment/CheckoutPayment";
import { getPaymentDetailsError } from "./payment/choiceRules";
import { usePayment } from "./payment/usePayment";
import { usePaymentChoice } from "./payment/usePaymentChoice";
import { TermsAndConditionView } from "./TermsAndConditionView";
import { useCheckout } from "./useCheckout";
import { useCheckoutChoices } from "./useCheckoutChoices";
import { useLimitedWait } from "./useLimitedWait";
import { useScrollToCheckoutSection } from "./useScrollToCheckoutSection";
import { useSoldOutRemoval } from "./useSoldOutRemoval";

export function CheckoutScreen({ route }: ScreenProps<"Checkout">) {
  // A missing parameter counts as a cart that the shopper hasn't seen, and then a failed merge
  // opens the cart. The hook is called here and not in Checkout, so it also runs while the loading
  // sign is shown.
  useOpenCartAfterFailedMerge(route.params?.hasSeenCart ?? false);
  // Wait for the saved session and choices. Without them, every shopper would look like a guest who has chosen nothing.
  const isSessionRestored = useSessionId() !== undefined;
  // Call both hooks before their results are combined. Behind the && below, the second one would
  // be skipped in some renders, which breaks React's fixed order of hooks.
  const areChoicesRestored = useCheckoutChoices() !== undefined;
  return isSessionRestored && areChoicesRestored ? <Checkout /> : <Loading notFull loading />;
}

/**
 * Relies on being mounted only after the session and the choices have been restored. The tick for
 * the terms and the open voucher sheet live in its own state, so they start anew with each mount.
 */
function Checkout() {
  const isMember = useSignedIn();
  const checkout = useCheckout();
  // An address saved during an earlier guest order is ignored for members. Undefined therefore
  // means either a member or a guest without an address, and the value alone doesn't tell which.
  const guestEmail = isMember ? undefined : checkout.choices.email;
  // The order of these calls matters: the choice of the method needs the checkout, and the payment
  // needs both.
  const paymentChoice = usePaymentChoice(checkout);
  const payment = usePayment(checkout, paymentChoice, guestEmail);
  const { cart, calculatedTotals, destinationError } = checkout;
  const isPickup = checkout.type === PAYMENT_TYPE.CLICK_AND_COLLECT;
  useReportCheckoutOpened(cart);
  useRequireGuestEmail(guestEmail);
  useOpenCartOnBack();

  // The names passed to getSectionRef must match those passed to scrollToSection, including the
  // sections that findCheckoutProblem reports. The "store" ref is handed on to CheckoutStoreView,
  // so it has a target only while pickup is chosen.
  const { getSectionRef, scrollToSection } = useScrollToCheckoutSection();
  const [isPickingVoucher, setPickingVoucher] = useState(false);
  const [hasTickedTerms, setTickedTerms] = useState(false);
  const [showsConsentError, setShowsConsentError] = useState(false);
  // Members needn't tick anything here, so the tick counts only for guests.
  const hasAcceptedTerms = isMember || hasTickedTerms;
  const soldOut = useSoldOutRemoval(cart);
  // The payment compares the cart in the back end with this one, so don't let the shopper pay with an outdated cart.
  const isReloadingCart = useLimitedWait(checkout.isLoadingCart);
  // True while any part of the order may still change. The reloading cart counts only for a
  // limited time, ten seconds according to the test, so a request that never ends can't block the
  // checkout for good.
  const isUpdating = checkout.isBusy || isReloadingCart || paymentChoice.isBusy || soldOut.isBusy;
  // The back end sends the accepted payment methods together with the total.
  const areMethodsKnown = !isUpdating && !checkout.totalError;
  // A problem found in half-updated data could be gone a moment later, so none is looked for until
  // everything has settled.
  const problem = isUpdating ? undefined : findCheckoutProblem(checkout, paymentChoice);
  // Renders the screen again when it gains or loses the focus. Freeze needs this to keep the old
  // content behind the next screen and to catch up when the shopper returns.
  const isFocused = useIsFocused();

  // A sold-out product opens the dialog that removes it, and the early return skips the scrolling.
  // Every other problem scrolls to its section, and if the total has failed, the same tap also
  // requests it again.
  const showProblem = ({ section }: CheckoutProblem) => {
    if (section === "soldOut") return soldOut.openConfirmation();
    scrollToSection(section);
    // The back end also rejects requests for reasons that pass, such as a deadlock.
    if (checkout.totalError) checkout.recalculateTotal();
  };

  // Missing details come before missing consent. A guest with complete details and no tick is
  // taken to the terms, and nothing is paid. If the details are missing as well, the consent error
  // is set too, but the page goes to the payment section instead, which stands above the terms.
  // Without a chosen method there is no scrolling, only the call that shows the error.
  const pay = () => {
    // From now on, missing details of the payment method are marked as errors.
    paymentChoice.countPayAttempt();
    // Set anew with each attempt, so it becomes true only for a guest who hasn't ticked the box
    // yet.
    setShowsConsentError(!hasAcceptedTerms);
    const areDetailsMissing = getPaymentDetailsError(paymentChoice) !== undefined;
    if (!areDetailsMissing && !hasAcceptedTerms) return scrollToSection("terms");
    // Don't scroll to a card form, because it moves the focus to its first invalid field itself.
    if (areDetailsMissing && paymentChoice.method && !isCardMethod(paymentChoice.method)) scrollToSection("order");
    // If details are missing, this call only shows the error.
    payment.pay();
  };

  // The loading sign stands outside Freeze on purpose: inside it, the render that starts the
  // payment would be skipped and the sign would never appear. The dialogs are inside, so they too
  // keep their last state while the content is frozen.
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === "ios" ? "padding" : undefined}
      keyboardVerticalOffset={100}
      style={styles.screen}
    >
      <Freeze isFrozen={!isFocused || payment.isBusy}>
        <ScrollView keyboardDismissMode={dismissKeyboardOnDrag} keyboardShouldPersistTaps="handled">
          {checkout.canPickUp && <CheckoutTypeView chosen={checkout.type} onChoose={checkout.chooseType} />}
          <View style={styles.content}>
            <View style={styles.delivery} ref={getSectionRef("delivery")}>
              {isPickup ? (
                <CheckoutStoreView
                  stores={checkout.stores}
                  chosen={checkout.store}
                  chosenRef={getSectionRef("store")}
                  errorMessage={destinationError}
                  isLoading={checkout.isLoadingStores}
                  onRetry={checkout.reloadStores}
                  onChoose={checkout.chooseStore}
                />
              ) : (
                <>
                  <CheckoutAddressView
                    address={checkout.chosenAddress}
                    errorMessage={destinationError}
                    onChange={checkout.chooseAddress}
                  />
                  <CheckoutDeliveryView />
                </>
              )}
            </View>
            <View style={styles.order} ref={getSectionRef("order")}>
              <LoyaltyPointView points={checkout.points} totals={calculatedTotals} />
              <CheckoutPayment choice={paymentChoice} areMethodsKnown={areMethodsKnown} />
              <View style={[styles.voucher, paymentChoice.zeroTotalMethod && styles.voucherOfFreeOrder]}>
                <CartPromoView cart={cart} onPromoPress={() => setPickingVoucher(true)} />
              </View>
              <View style={isUpdating && styles.outdated}>
                <CheckoutPrice cart={cart} totals={calculatedTotals} />
              </View>
              <RowDivider />
              <CheckoutCartView cart={cart} onRemoveSoldOut={soldOut.openConfirmation} />
            </View>
            <View ref={getSectionRef("terms")}>
              <TermsAndConditionView
                isMember={isMember}
                hasAccepted={hasAcceptedTerms}
                errorMessage={showsConsentError ? getConsentError(hasAcceptedTerms) : undefined}
                onChange={(isTicked) => {
                  setTickedTerms(isTicked);
                  // Hide the error after any change of the box, even if the shopper clears it
                  // again. The next attempt to pay decides anew.
                  setShowsConsentError(false);
                }}
              />
            </View>
          </View>
        </ScrollView>
        <CheckoutFooterView
          checkout={checkout}
          isUpdating={isUpdating}
          problem={problem}
          onPay={pay}
          onShowProblem={showProblem}
        />
        <CartPromoSelectionView isOpen={isPickingVoucher} cart={cart} onDismiss={() => setPickingVoucher(false)} />
        <CartRemovalDialog
          removal={soldOut.isConfirmationOpen ? { kind: "soldOutBeforeOrder" } : undefined}
          onConfirm={soldOut.remove}
          onCancel={soldOut.cancel}
        />
      </Freeze>
      <Loading blocksNavigation loading={payment.isBusy} />
    </KeyboardAvoidingView>
  );
}

/**
 * Keeps the last content while `isFrozen` is true, because after an order the state may contain the next cart. The hooks of
 * the checkout still run, so a value that starts a request also needs `useFreezeWhileUnfocused`.
 */
const Freeze = memo(
  ({ children }: { isFrozen: boolean; children: ReactNode }) => children,
  (_previousProps, { isFrozen }) => isFrozen,
);

const { Large } = appDimension.Spacing;

/**
 * In the content style, paddingBottom overrides padding for that side only, so the space below the
 * last section is twice as large as the space around the others.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.Hex.HexF5F5F5 },
  content: { gap: Large, padding: Large, paddingBottom: 2 * Large },
  delivery: { gap: Large },
  order: { borderRadius: 16, backgroundColor: appColor.White },
  voucher: { paddingHorizontal: Large },
  // Replaces the padding of the payment section, which is hidden when there is nothing to pay.
  voucherOfFreeOrder: { paddingTop: Large },
  outdated: { opacity: 0.4 },
});
