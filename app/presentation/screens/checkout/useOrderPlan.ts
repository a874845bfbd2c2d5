import { planInHand } from "../../../data/checkout/planInHand";
import { useAppSelector } from "../../../data/store";
import { useUntilOrdered } from "./useUntilOrdered";

/** What the shopper has chosen for the order of this cart; nothing until the device has been asked. */
export const useOrderPlan = () => useUntilOrdered(useAppSelector(planInHand));
