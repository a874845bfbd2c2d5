import { useCallback } from "react";
import { useOngoingOrder } from "../../../data/checkout/ongoingOrder";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import {
  getCartTotals,
  selectAddItemToCart,
  selectDeleteItemFromCart,
  selectMergeCart,
  selectUpdateCartItem,
} from "../../../state/cart";
import { selectAddCouponToCart, selectDeleteCouponFromCart } from "../../../state/coupon";
import { selectCustomer } from "../../../state/customer";
import { useReloadOnReturn } from "../../components/base/useReloadOnReturn";

/** What is on its way into the cart or out of it can be a voucher, a line, or all that a guest had before signing in. */
const changes = [
  selectAddCouponToCart,
  selectDeleteCouponFromCart,
  selectAddItemToCart,
  selectUpdateCartItem,
  selectDeleteItemFromCart,
  selectMergeCart,
];

/** After a sign-in the member's former cart answers, until the first profile brings the guest's goods into it. */
const isOwnerUnknown = ({ isFetching, data }: ReturnType<typeof selectCustomer>) => isFetching && !data;

/** Whether the cart is changing under the checkout: no sum of this moment may be paid. */
export const useIsCartChanging = () =>
  useAppSelector(
    (state) => isOwnerUnknown(selectCustomer(state)) || changes.some((select) => select(state).isFetching),
  );

/** Another window or phone can change the cart meanwhile. Under an order it is on its way out. */
export function useReloadOfCart(reload: () => void) {
  const dispatch = useAppDispatch();
  const isOrdering = useOngoingOrder();
  const refresh = useCallback(() => {
    if (isOrdering) return;
    dispatch(getCartTotals());
    reload();
  }, [isOrdering, dispatch, reload]);
  useReloadOnReturn(refresh);
}
