import { useFocusEffect } from "@react-navigation/native";
import { useEffect } from "react";
import { settings } from "../../../../config/settings";
import { useAppSelector } from "../../../../data/store";
import { useLoad } from "../../../../data/useLoad";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { addWalletFields } from "../../../../domain/payment/addWalletFields";
import { PAYMENT_METHOD_CODE } from "../../../../domain/payment/paymentMethods";
import type { PaymentMethodRecord } from "../../../../domain/payment/paymentRecords";
import { appEvents } from "../../../../platform/appEvents";
import { getCardStore } from "../../../../state/cardStore";
import { selectGetCart } from "../../../../state/cart";
import { getPaymentMethods, selectGetPayAccountStore } from "../../../../state/checkout";
import { useSignedIn } from "../../../components/base/useSignedIn";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import type { CheckoutState } from "../useCheckout";
import { useFreezeWhileUnfocused } from "../useFreezeWhileUnfocused";
import { useReloadAfterReturn } from "../useReloadAfterReturn";
import { buildPaymentSections, getZeroTotalPaymentMethod } from "./choiceRules";
import type { OrderConditions } from "./methodRules";

/** The cart's id isn't sent, but makes `useLoad` request the methods again when the cart changes. */
const getCartPaymentMethods = getPaymentMethods.withArguments((_cartId: string) => undefined);

/** The cart's id isn't in the Redux state. Selectors run after each action, so this one still notices a new id. */
const useCartId = () => useAppSelector(() => CartHelper.cartId());

function useMethodRecords(cartId?: string) {
  const methods = useLoad(getCartPaymentMethods, cartId);
  const { data: methodRecords, reload } = methods;
  // Reload the methods when the shopper returns, because a wallet may have been linked or topped up elsewhere.
  useFocusEffect(reload);
  useReloadAfterReturn(reload);
  useEffect(() => appEvents.on("walletLinked", reload), [reload]);

  // `getPaymentMethods` also loads this account.
  const account = useAppSelector(selectGetPayAccountStore);
  const recordsWithWallets = methodRecords && addWalletFields(methodRecords, account.data);
  const ovoRecord = recordsWithWallets?.find(({ code }) => code === PAYMENT_METHOD_CODE.OVO);
  const ovoError = account.isFetching ? undefined : ovoRecord?.errorMessage;
  // biome-ignore lint/correctness/useExhaustiveDependencies: show the error after every response that contains it.
  useEffect(() => {
    if (ovoError) DropDownHolder.showErrorAlert(ovoError);
  }, [ovoError, account.data]);
  return { ...methods, data: recordsWithWallets, account };
}

export function usePaymentMethods(checkout: CheckoutState) {
  const { type, choices, delivery, totals, amount, isBusy, reloadCart } = checkout;
  const isMember = useSignedIn();
  // After an order, the shopper has a new cart, but the checkout is still open below the order's screen. Keep the old
  // id, so that the hidden checkout doesn't load the methods of the new cart. Without an id, no methods are loaded.
  const cartId = useFreezeWhileUnfocused(useCartId()) || undefined;
  const { data: methodRecords, account, error, isLoading, reload } = useMethodRecords(cartId);
  // If the cart's id is missing, the cart must be loaded first.
  const cartRequest = useAppSelector(selectGetCart);
  const isCartMissing = cartId === undefined;
  const savedCards = useLoad(isMember ? getCardStore : undefined);
  useReloadAfterReturn(savedCards.reload);

  // The amount is 0 until the totals are loaded, and lacks the delivery fee until `delivery` is loaded.
  const isTotalKnown = delivery !== undefined && totals?.grand_total !== undefined;
  const isFree = isTotalKnown && amount === 0;
  // For an order that costs nothing, the back end offers another method. So the list can be outdated after the total has
  // changed, for example because the delivery fee was added. An empty list, however, means that all methods are accepted.
  const fitsTotal = ({ code }: PaymentMethodRecord) => (code === settings.zeroTotalPaymentMethod) === isFree;
  const isOutdated = Boolean(methodRecords?.length) && !methodRecords?.some(fitsTotal);
  const needsReload = isOutdated && !isBusy;
  useEffect(() => {
    if (needsReload) reload();
  }, [needsReload, reload]);

  // The shopper may have chosen a saved card.
  const isChoiceLoading = choices.method !== undefined && savedCards.isLoading && savedCards.data === undefined;

  const orderConditions: OrderConditions = {
    amount,
    delivery,
    isCashOnDeliveryArea: totals?.extension_attributes?.is_coverage_area !== false,
    walletProblem: isMember ? findWalletProblem(account) : undefined,
  };
  return {
    isMember,
    cartId,
    orderConditions,
    methodRecords,
    sections: buildPaymentSections({ type, methodRecords, savedCards: savedCards.data }),
    /** Replaces the chosen method if there is nothing to pay. */
    zeroTotalMethod: isFree ? getZeroTotalPaymentMethod(methodRecords) : undefined,
    savedCards,
    areWalletsLoading: account.isFetching,
    hasLoaded: methodRecords !== undefined && !isOutdated && !isChoiceLoading,
    error: isCartMissing ? cartRequest.error : error,
    reload: isCartMissing ? reloadCart : reload,
    isLoading: isLoading || (isCartMissing && cartRequest.isFetching),
  };
}

function findWalletProblem({ error, success }: ReturnType<typeof selectGetPayAccountStore>) {
  if (error) return "walletsNotLoaded";
  return success ? undefined : "balanceLoading";
}
