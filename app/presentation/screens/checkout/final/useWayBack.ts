import { useEffect, useEffectEvent } from "react";
import type { Instructions } from "../../../../domain/payment/instructions";
import { methodRow } from "../../../../domain/payment/methodTable";
import { forgetCheckout, keepCheckout } from "../../../../integrations/checkoutRecord";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { useLeaving } from "../../../components/base/useLeaving";
import { SECOND_MS } from "../../../components/feedback/useFirstSecond";

/**
 * A phone can end the shop, or the browser's page, while its shopper pays in the bank's application, or before the order
 * could be read: until they leave this page, the next start leads here again. Members who have nothing left to pay find it
 * in their list.
 */
export function useWayBack(placed: PlacedOrder, instructions?: Instructions): void {
  const { paymentMethod } = placed;
  const isRead = instructions !== undefined;
  const isOver = isRead && !instructions.isToPay;

  const keep = useEffectEvent((stage: "open" | "left") => {
    // Without the goods, or the purchase would be reported a second time.
    keepCheckout({ ...placed, productList: isRead ? undefined : placed.productList, stage });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them changes what is kept.
  useEffect(() => {
    if (!paymentMethod) return;
    keep("open");
    if (!isOver || placed.guestEmail) return;
    // Nobody has read the page who loads it anew in its first second.
    const timer = setTimeout(() => forgetCheckout(placed), SECOND_MS);
    return () => clearTimeout(timer);
  }, [paymentMethod, isOver, isRead]);

  useLeaving((wasInFront) => {
    // An unpaid order that the shopper didn't close opens again at the next app launch.
    if (!paymentMethod || (!isOver && !wasInFront)) return;
    // The provider's link can still come.
    if (!isOver && methodRow(paymentMethod.code).paidOn) keep("left");
    else forgetCheckout(placed);
  });
}
