import { MEMORY_GATEWAY } from "../config/storageKeys";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { isFresh, type OrderPlan, orderPlan } from "../domain/payment/orderPlan";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { selectGetCart } from "../state/cart";
import { selectOrderPlan, setOrderPlan } from "../state/checkout";
import type { AppStore } from "./store";

const { GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN } = MEMORY_GATEWAY;

const storage = new StorageGateway();

const NOTHING: OrderPlan = {};

let planNow = () => NOTHING;
let hasGoods = () => false;

/** What the shopper has chosen for the next order. Missing until the device has been asked. */
export function planInHand(state: Parameters<typeof selectOrderPlan>[0]): OrderPlan | undefined {
  const { data: plan } = selectOrderPlan(state);
  return plan && (plan.memberId === CustomerHelper.userId() ? plan : NOTHING);
}

export function followOrderPlan({ getState }: AppStore): void {
  planNow = () => planInHand(getState()) ?? NOTHING;
  hasGoods = () => Boolean(selectGetCart(getState()).data?.items.length);
  void readOrderPlan();
}

/** At the start, and when another window of the browser has changed what is kept. */
export async function readOrderPlan(): Promise<void> {
  const read = async (key: string) => {
    const plan = await storage.getObject(key, orderPlan);
    if (!plan || isFresh(plan)) return plan;
    void storage.clear(key).catch(() => {});
    return undefined;
  };
  dispatch(setOrderPlan((await read(GUESTS_ORDER_PLAN)) ?? (await read(MEMBERS_ORDER_PLAN)) ?? NOTHING));
}

export function changeOrderPlan(change: OrderPlan): void {
  keep({ ...planNow(), ...change, memberId: CustomerHelper.userId(), since: Date.now() });
}

/** At a sign-in, before the guest's cart is put away: what a guest has chosen comes along with the goods alone. */
export function bringOrderPlan(): void {
  if (planNow() !== NOTHING && !hasGoods()) forgetOrderPlan();
}

/** The profile tells who has signed in: what has come along is theirs. */
export function claimOrderPlan(memberId: number | string): void {
  const plan = planNow();
  CustomerHelper.setUserId(memberId);
  if (plan !== NOTHING) keep({ ...plan, email: undefined, memberId: CustomerHelper.userId() });
}

/** After an order, however the shop hears of it, and when a member signs out. What was chosen since is for the next one. */
export function forgetOrderPlan(since = Date.now()): void {
  if ((planNow().since ?? 0) <= since) keep(NOTHING);
}

/** A guest's has a place of its own, which a browser forgets with the tab. */
function keep(plan: OrderPlan): void {
  dispatch(setOrderPlan(plan));
  const places = { [GUESTS_ORDER_PLAN]: plan.memberId === "", [MEMBERS_ORDER_PLAN]: plan.memberId };
  for (const [key, isItsPlace] of Object.entries(places)) {
    // What a full device can't keep lasts until the shop is closed.
    void (isItsPlace ? storage.saveObject(key, plan) : storage.clear(key)).catch(() => {});
  }
}
