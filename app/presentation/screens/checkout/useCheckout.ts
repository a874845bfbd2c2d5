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
import { problemOfPlace } from "./delivery/problemOfPlace";
import { useDestination } from "./delivery/useDestination";
import { useCartWatch, useIsCartChanging } from "./useCartWatch";
import { useOrderPlan } from "./useOrderPlan";
import { usePoints } from "./usePoints";
import { useUntilOrdered } from "./useUntilOrdered";

/** Where the order goes, and what the back end makes of it: whether it can, and what it costs. */
export function useCheckout() {
  const { data: cartTotals, isFetching: isReadingCart } = useAppSelector(selectGetCartTotals);
  const isCartChanging = useIsCartChanging();
  const plan = useOrderPlan() ?? {};
  const points = usePoints(plan.usesPoints, () => reload());
  const destination = useDestination(plan);
  const { address, store, reloadStores } = destination;
  const delivery = useLoad(prepareDelivery, { address, storeCode: store?.source_code });
  const { reload, error } = delivery;

  const cart = useUntilOrdered(getCartFingerprint(cartTotals));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other goods or vouchers make another sum.
  useEffect(() => {
    if (!isCartChanging) reload();
  }, [cart, isCartChanging]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: not every store has all goods.
  useEffect(reloadStores, [cart]);
  const readCart = useCartWatch(reload);
  useEffect(() => {
    // Whether the cart is gone, only the cart itself can tell.
    if (error?.status === 404) void readCart();
    else if (error) DropDownHolder.showErrorAlert(error.message);
  }, [error, readCart]);

  const newest = useLastDefined(delivery.data);
  // Where nothing can be delivered to, the sum isn't known: the one before may be another.
  const calculated = newest?.totals;
  const totals = calculated ?? cartTotals;
  const amount = getAmountToPay(totals);
  const isSummingUp = delivery.isLoading || points.isBusy;
  const isLookingForStore = destination.isLookingForStores && plan.storeCode !== undefined;

  return {
    ...destination,
    plan,
    problemOfPlace: destination.lost ?? problemOfPlace({ ...destination, delivery: delivery.data }),
    /** The newest answer. It doesn't count while there is an error or a newer one on its way. */
    delivery: newest,
    error,
    /** Works out the delivery and the sum anew. */
    reload,
    readCart,
    // Who has just signed in has another cart, which nobody has seen yet.
    isBusy: isSummingUp || isLookingForStore || isCartChanging || (isReadingCart && !cartTotals),
    points: {
      ...points,
      isUsed:
        (isSummingUp || !calculated ? points.wanted : undefined) ??
        new CheckoutHelper(calculated).hasTavoPointApplied(),
    },
    cartTotals,
    isReadingCart,
    /** As the back end has worked them out for this delivery; missing at first. */
    calculated,
    totals,
    amount,
    amountText: formatRupiah(amount),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
