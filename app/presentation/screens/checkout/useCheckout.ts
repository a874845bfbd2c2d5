import { useEffect, useState } from "react";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { formatRupiah } from "../../../domain/formatRupiah";
import { getFullName } from "../../../domain/member/address";
import { CheckoutHelper } from "../../../domain/payment/CheckoutHelper";
import { getAmountToPay, getCartFingerprint } from "../../../domain/payment/orderChanges";
import { selectGetCartTotals } from "../../../state/cart";
import { prepareDelivery } from "../../../state/checkout";
import { useLastDefined } from "../../components/base/useLastDefined";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { useIsCartChanging, useReloadCart } from "./cartUpdates";
import { getDestinationError } from "./delivery/getDestinationError";
import { useOrderDestination } from "./delivery/useOrderDestination";
import { useCheckoutChoices } from "./useCheckoutChoices";
import { useFreezeWhileUnfocused } from "./useFreezeWhileUnfocused";
import { useLoyaltyPoints, useUnusedPointsRemoval } from "./useLoyaltyPoints";
import { useReloadAfterReturn } from "./useReloadAfterReturn";

export function useCheckout() {
  const { data: cart, isFetching: isLoadingCart, error: cartError } = useAppSelector(selectGetCartTotals);
  const isCartChanging = useIsCartChanging();
  const choices = useCheckoutChoices() ?? {};
  const destination = useOrderDestination(choices);
  const { address, store, reloadStores } = destination;
  // The first hook sends `applyLoyaltyPoint`, and the second one sends `saveDelivery` through `prepareDelivery`. Both requests
  // change the cart, in the order of these hooks. Otherwise, the total would lack the points.
  const points = useLoyaltyPoints(choices.usesPoints, () => delivery.reload());
  const delivery = useLoad(prepareDelivery, { address, storeCode: store?.source_code });
  const { reload: recalculateTotal, error: totalError } = delivery;

  const cartFingerprint = useFreezeWhileUnfocused(getCartFingerprint(cart));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the total depends on the content of the cart.
  useEffect(() => {
    if (!isCartChanging) recalculateTotal();
  }, [cartFingerprint, isCartChanging]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only stores with all products are offered.
  useEffect(reloadStores, [cartFingerprint]);
  const reloadCart = useReloadCart();
  useReloadAfterReturn(() => {
    recalculateTotal();
    // The cart may have been ordered on another device.
    void reloadCart();
  }, cartError);
  useEffect(() => {
    // Status 404 means that the cart no longer exists. In that case, `reloadCart` opens the cart screen.
    if (totalError?.status === 404) void reloadCart();
    else if (totalError) DropDownHolder.showErrorAlert(totalError.message);
  }, [totalError, reloadCart]);

  const latestDelivery = useLastDefined(delivery.data);
  /** The totals with the delivery. Undefined until the first response, and if the destination has no delivery. */
  const calculatedTotals = latestDelivery?.totals;
  const totals = calculatedTotals ?? cart;
  const amount = getAmountToPay(totals);
  const [rejectedName, setRejectedName] = useState<string>();
  const destinationError =
    destination.unavailableError ??
    getDestinationError({ ...destination, delivery: delivery.data, totalError, rejectedName });

  const isCalculating = delivery.isLoading || points.isBusy;
  // After sign-in, the shopper has another cart. Don't allow the payment until the shopper can see that cart.
  const isNewCartLoading = isLoadingCart && !cart;

  const arePointsInTotal = new CheckoutHelper(calculatedTotals).hasTavoPointApplied();
  const isTotalKnown = calculatedTotals !== undefined;
  useUnusedPointsRemoval({ usesPoints: choices.usesPoints, isTotalKnown, arePointsInTotal, recalculateTotal });
  const isTotalCurrent = isTotalKnown && !isCalculating;
  // Until the total is up to date, the switch for the points shows the shopper's last choice.
  const isUsed = isTotalCurrent ? arePointsInTotal : (choices.usesPoints ?? arePointsInTotal);

  return {
    ...destination,
    choices,
    destinationError,
    rejectName: () => setRejectedName(address && getFullName(address)),
    /** The latest response. It is outdated while `totalError` or `isBusy` is set. */
    delivery: latestDelivery,
    totalError,
    recalculateTotal,
    reloadCart,
    isBusy: isCalculating || destination.isLoading || isCartChanging || isNewCartLoading,
    points: { ...points, isUsed },
    arePointsInTotal,
    cart,
    isLoadingCart,
    calculatedTotals,
    totals,
    amount,
    amountText: formatRupiah(amount),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
