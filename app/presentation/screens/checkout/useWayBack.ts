import { useEffect, useEffectEvent } from "react";
import type { Instructions } from "../../../domain/payment/instructions";
import { forgetCheckout, keepCheckout } from "../../../integrations/checkoutRecord";
import type { PlacedOrder } from "../../../integrations/routeParams";

/**
 * A phone can end the shop, or the browser's page, while its shopper pays in the bank's application. Guests have no list
 * of orders: until they leave the page with the number to pay to, the next start leads there again.
 */
export function useWayBack(placed: PlacedOrder, instructions?: Instructions): void {
  const isToPay = placed.guestEmail && instructions?.state === "waiting" && !instructions.paidOn;
  // Without the goods, or the purchase would be reported a second time.
  const keep = useEffectEvent(() => void keepCheckout({ ...placed, productList: undefined }));
  useEffect(() => {
    if (!isToPay) return;
    keep();
    return () => void forgetCheckout();
  }, [isToPay]);
}
