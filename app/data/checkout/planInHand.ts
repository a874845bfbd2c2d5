import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { isFresh, isInHand, type OrderPlan, orderPlan } from "../../domain/payment/orderPlan";
import { dispatch } from "../../gateway/dispatch";
import { StorageGateway } from "../../gateway/StorageGateway";
import { NavigationController } from "../../routing/NavigationController";
import { Routes } from "../../routing/Routes";
import { selectOrderPlan, setOrderPlan } from "../../state/checkout";
import type { AppStore } from "../store";

const { GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN } = MEMORY_GATEWAY;

const storage = new StorageGateway();

const NOTHING: OrderPlan = {};

let planNow = () => NOTHING;

/** What is chosen for the order of the cart in hand. Missing until the device has been asked. */
export function planInHand(state: Parameters<typeof selectOrderPlan>[0]): OrderPlan | undefined {
  const { data: plan } = selectOrderPlan(state);
  return plan && (isInHand(plan) ? plan : NOTHING);
}

export function followOrderPlan({ getState }: AppStore): void {
  planNow = () => planInHand(getState()) ?? NOTHING;
  void readOrderPlan();
}

/** At the start, and when another window of the browser has changed what is kept. */
export async function readOrderPlan(): Promise<void> {
  const read = async (key: string) => {
    const plan = await storage.getObject(key, orderPlan);
    if (!plan || isFresh(plan)) return plan;
    void storage.clear(key).catch(() => {});
  };
  dispatch(setOrderPlan((await read(GUESTS_ORDER_PLAN)) ?? (await read(MEMBERS_ORDER_PLAN)) ?? NOTHING));
}

export function changeOrderPlan(change: OrderPlan): void {
  const plan = { ...planNow(), ...change };
  const memberId = CustomerHelper.userId();
  const cartId = CartHelper.quoteId() || plan.cartId;
  const email = memberId ? undefined : plan.email;
  keep({ ...plan, email, memberId, cartId, since: Date.now() });
}

/**
 * What a guest had chosen belongs to the member's cart from then on. Another phone can order the cart under the checkout,
 * and fill a new one: what stands on the page holds for that too.
 */
export function takeCartInHand(cartId: string): void {
  const plan = planNow();
  CartHelper.setQuoteId(cartId);
  const isBrought = plan.memberId === "" && CustomerHelper.userId() !== "";
  const isOther = plan.cartId && plan.cartId !== cartId;
  if (isBrought || (isOther && NavigationController.shows(Routes.Checkout))) changeOrderPlan(plan);
}

/** After an order, and when a member signs out. */
export const forgetOrderPlan = () => keep(NOTHING);

/** A guest's has a place of its own, which a browser forgets with the tab. */
function keep(plan: OrderPlan): void {
  dispatch(setOrderPlan(plan));
  const places = { [GUESTS_ORDER_PLAN]: plan.memberId === "", [MEMBERS_ORDER_PLAN]: plan.memberId };
  for (const [key, isItsPlace] of Object.entries(places)) {
    // What a full device can't keep lasts until the shop is closed.
    void (isItsPlace ? storage.saveObject(key, plan) : storage.clear(key)).catch(() => {});
  }
}
