import { MEMORY_GATEWAY } from "../config/storageKeys";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import {
  areChoicesFresh,
  type CheckoutChoices,
  checkoutChoicesRecord,
  type SavedCheckoutChoices,
} from "../domain/payment/CheckoutChoices";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { selectMergeCart } from "../state/cart";
import { selectSavedCheckoutChoices, setSavedCheckoutChoices } from "../state/checkout";
import type { AppStore, RootState } from "./store";

const { GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN } = MEMORY_GATEWAY;

const storage = new StorageGateway();

const NOTHING: CheckoutChoices = {};

let plansNow = (): SavedCheckoutChoices => ({});

/**
 * What the shopper who is there has chosen for the next order. Missing until the device has been asked, and while a guest's
 * goods are on their way to the member: they can bring another plan along.
 */
export function planInHand(state: RootState): CheckoutChoices | undefined {
  const { data: plans } = selectSavedCheckoutChoices(state);
  return selectMergeCart(state).isFetching ? undefined : plans && planOf(CustomerHelper.userId(), plans);
}

/**
 * A guest has no id, and a member has none until somebody has read the profile. Their plan has a place of its own, which a
 * browser forgets with the tab.
 */
const placeOf = (memberId: string) => (memberId ? MEMBERS_ORDER_PLAN : GUESTS_ORDER_PLAN);

/** One member's is kept at a time. */
function planOf(memberId: string, plans = plansNow()): CheckoutChoices {
  const plan = plans[placeOf(memberId)];
  return plan?.memberId === memberId ? plan : NOTHING;
}

export function followOrderPlan({ getState }: AppStore): void {
  plansNow = () => selectSavedCheckoutChoices(getState()).data ?? {};
  void readOrderPlans();
}

/** At the start, and when another window of the browser has changed what is kept. */
export async function readOrderPlans(): Promise<void> {
  const plans: SavedCheckoutChoices = {};
  for (const key of [GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN]) {
    const plan = await storage.getObject(key, checkoutChoicesRecord);
    if (plan && areChoicesFresh(plan)) plans[key] = plan;
    else if (plan) void storage.clear(key).catch(() => {});
  }
  dispatch(setSavedCheckoutChoices(plans));
}

export function changeOrderPlan(change: CheckoutChoices): void {
  const memberId = CustomerHelper.userId();
  keep(memberId, { ...planOf(memberId), ...change, memberId, since: Date.now() });
}

/**
 * A guest's plan goes the way of the guest's goods: with them to the member, or away. What the member has chosen since
 * counts more.
 */
export function settleGuestsPlan(haveGoodsCome: boolean): void {
  const memberId = CustomerHelper.userId();
  const chosen = planOf("");
  if (!memberId || chosen === NOTHING) return;
  keep("", undefined);
  const isNewest = (chosen.since ?? 0) > (planOf(memberId).since ?? 0);
  if (haveGoodsCome && isNewest) keep(memberId, { ...chosen, email: undefined, memberId });
}

/** After an order, however the shop hears of it, and when a member signs out. What was chosen since is for the next one. */
export function forgetOrderPlan({ memberId = CustomerHelper.userId(), since = Date.now() } = {}): void {
  const plan = planOf(memberId);
  if (plan !== NOTHING && (plan.since ?? 0) <= since) keep(memberId, undefined);
}

function keep(memberId: string, plan: CheckoutChoices | undefined): void {
  const key = placeOf(memberId);
  dispatch(setSavedCheckoutChoices({ ...plansNow(), [key]: plan }));
  // What a full device can't keep lasts until the shop is closed.
  void (plan ? storage.saveObject(key, plan) : storage.clear(key)).catch(() => {});
}
