import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { CheckoutHelper } from "../../../domain/payment/CheckoutHelper";
import { rupiah } from "../../../domain/rupiah";
import { selectGetCartTotals } from "../../../state/cart";
import { prepareDelivery } from "../../../state/checkout";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { cartMark, problemOfPlace } from "./checkoutRules";
import { useIsCartChanging, useReloadOfCart } from "./useCartWatch";
import { useDestination } from "./useDestination";
import { useNewest } from "./useNewest";
import { usePoints } from "./usePoints";

/** Where the order goes, and what the back end makes of it: whether it can, and what it costs. */
export function useCheckout() {
  const cartTotals = useAppSelector((state) => selectGetCartTotals(state).data) ?? undefined;
  const isCartChanging = useIsCartChanging();
  const points = usePoints();
  const destination = useDestination();
  const { address, store, reloadStores } = destination;
  const delivery = useLoad(prepareDelivery, { address, storeCode: store?.source_code });
  const { reload, error } = delivery;

  // Once the order is placed this page never comes to the front again: the next cart is none of its business.
  const cart = useNewest(useIsFocused() ? cartMark(cartTotals) : undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other goods, vouchers or points make another sum.
  useEffect(() => {
    if (!isCartChanging) reload();
  }, [cart, points.wanted, isCartChanging]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: not every store has all goods.
  useEffect(reloadStores, [cart]);
  useReloadOfCart(reload);
  useEffect(() => {
    if (error) DropDownHolder.showErrorAlert(error.message);
  }, [error]);

  const calculated = useNewest(delivery.data?.totals);
  const totals = calculated ?? cartTotals;
  const amount = Math.round(totals?.grand_total ?? totals?.base_grand_total ?? 0);

  return {
    ...destination,
    problemOfPlace: problemOfPlace({ ...destination, delivery: delivery.data }),
    /** The newest answer. It doesn't count while there is an error or a newer one on its way. */
    delivery: useNewest(delivery.data),
    error,
    /** Works out the delivery and the sum anew. */
    reload,
    isBusy: delivery.isLoading || points.isBusy || isCartChanging,
    points: { ...points, isUsed: points.wanted ?? new CheckoutHelper(calculated).hasTavoPointApplied() },
    cartTotals,
    /** As the back end has worked them out for this delivery; missing at first. */
    calculated,
    totals,
    amount,
    amountText: rupiah(amount),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
