import { useState } from "react";
import { useOngoingOrder } from "../../../data/checkout/ongoingOrder";
import { useAppSelector } from "../../../data/store";
import { selectGetCartTotals } from "../../../state/cart";
import { selectCustomer } from "../../../state/customer";

/** After a sign-in, also one in another window, the former cart answers until the first profile is there. */
export const useIsOwnerUnknown = () =>
  useAppSelector((state) => selectCustomer(state).isFetching && !selectCustomer(state).data);

/** Whether the very cart that was shown is gone: another window or phone has ordered it. */
export function useClosedCart(): boolean {
  const { data, error } = useAppSelector(selectGetCartTotals);
  const isKnown = !useIsOwnerUnknown();
  const isOrdering = useOngoingOrder();
  const [last, setLast] = useState({ cart: data, isClosed: false });
  if (data !== last.cart) {
    const isClosed = isKnown && !isOrdering && error?.status === 404 && Boolean(last.cart?.items.length);
    setLast({ cart: data, isClosed });
  }
  return last.isClosed;
}
