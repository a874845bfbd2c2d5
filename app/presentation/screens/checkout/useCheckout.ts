import { useEffect } from "react";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { formatRupiah } from "../../../domain/formatRupiah";
import { CheckoutHelper } from "../../../domain/payment/CheckoutHelper";
import { getAmountToPay, getCartFingerprint } from "../../../domain/payment/orderChanges";
import { selectGetCartTotals } from "../../../state/cart";
import { prepareDelivery } from "../../../state/checkout";
import { useLastDefined } from "../../components/base/useLastDefined";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { useIsCartChanging, useReloadCart } from "./cartUpdates";
import { getDestinationError } from "./delivery/getDestinationError";
import { useDestination } from "./delivery/useDestination";
import { useCheckoutChoices } from "./useCheckoutChoices";
import { useLatestWhileFocused } from "./useLatestWhileFocused";
import { useLoyaltyPoints } from "./useLoyaltyPoints";

/** Where the order goes, and what the back end makes of it: whether it can, and what it costs. */
export function useCheckout() {
  const { data: cartTotals, isFetching: isLoadingCart } = useAppSelector(selectGetCartTotals);
  const isCartChanging = useIsCartChanging();
  const choices = useCheckoutChoices() ?? {};
  const points = useLoyaltyPoints(choices.usesPoints, () => reload());
  const destination = useDestination(choices);
  const { address, store, reloadStores } = destination;
  const delivery = useLoad(prepareDelivery, { address, storeCode: store?.source_code });
  const { reload, error } = delivery;

  const cartVersion = useLatestWhileFocused(getCartFingerprint(cartTotals));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other goods or vouchers make another sum.
  useEffect(() => {
    if (!isCartChanging) reload();
  }, [cartVersion, isCartChanging]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: not every store has all goods.
  useEffect(reloadStores, [cartVersion]);
  const reloadCart = useReloadCart(reload);
  useEffect(() => {
    // Whether the cart is gone, only the cart itself can tell.
    if (error?.status === 404) void reloadCart();
    else if (error) DropDownHolder.showErrorAlert(error.message);
  }, [error, reloadCart]);

  const latestDelivery = useLastDefined(delivery.data);
  // Where nothing can be delivered to, the sum isn't known: the one before may be another.
  const calculatedTotals = latestDelivery?.totals;
  const totals = calculatedTotals ?? cartTotals;
  const amount = getAmountToPay(totals);
  const isCalculating = delivery.isLoading || points.isBusy;
  const isChosenStoreLoading = destination.isLoadingStores && choices.storeCode !== undefined;

  return {
    ...destination,
    choices,
    destinationError: destination.unavailableError ?? getDestinationError({ ...destination, delivery: delivery.data }),
    /** The newest answer. It doesn't count while there is an error or a newer one on its way. */
    delivery: latestDelivery,
    error,
    /** Works out the delivery and the sum anew. */
    reload,
    reloadCart,
    // Who has just signed in has another cart, which nobody has seen yet.
    isBusy: isCalculating || isChosenStoreLoading || isCartChanging || (isLoadingCart && !cartTotals),
    points: {
      ...points,
      isUsed:
        (isCalculating || !calculatedTotals ? points.isChosen : undefined) ??
        new CheckoutHelper(calculatedTotals).hasTavoPointApplied(),
    },
    cartTotals,
    isLoadingCart,
    /** As the back end has worked them out for this delivery; missing at first. */
    calculatedTotals,
    totals,
    amount,
    amountText: formatRupiah(amount),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
