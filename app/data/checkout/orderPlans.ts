import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { changedPlans, isFresh, type OrderPlan, type OrderPlans, orderPlan } from "../../domain/payment/orderPlan";
import { dispatch } from "../../gateway/dispatch";
import { StorageGateway } from "../../gateway/StorageGateway";
import { selectOrderPlans, setOrderPlans } from "../../state/checkout";
import type { AppStore } from "../store";

const { GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN } = MEMORY_GATEWAY;

const storage = new StorageGateway();

let plansNow = (): OrderPlans => ({});

export const cartInHand = () => ({
  isMember: CustomerHelper.isSignedIn(),
  memberId: CustomerHelper.userId(),
  cartId: CartHelper.quoteId(),
});

export function followOrderPlans({ getState, subscribe }: AppStore): void {
  plansNow = () => selectOrderPlans(getState()).data ?? {};
  void readOrderPlans();
  // What a guest had chosen belongs to the member's cart as soon as that is known.
  subscribe(() => {
    const { memberId, cartId } = cartInHand();
    if (memberId && cartId && plansNow().guest) changeOrderPlan({});
  });
}

/** At the start, and when another window of the browser has changed what is kept. */
export async function readOrderPlans(): Promise<void> {
  const read = async (key: string) => {
    const plan = (await storage.getObject(key, orderPlan)) ?? undefined;
    if (!plan || isFresh(plan)) return plan;
    void storage.clear(key).catch(() => {});
  };
  const [guest, member] = await Promise.all([read(GUESTS_ORDER_PLAN), read(MEMBERS_ORDER_PLAN)]);
  dispatch(setOrderPlans({ guest, member }));
}

export const changeOrderPlan = (change: OrderPlan) => keep(changedPlans(plansNow(), cartInHand(), change));

/** After an order. A guest's is none of the member's whose login had ended before. */
export const forgetOrderPlan = () => keep(CustomerHelper.isSignedIn() ? {} : { member: plansNow().member });

/** When a member signs out. */
export const forgetOrderPlans = () => keep({});

function keep(plans: OrderPlans): void {
  dispatch(setOrderPlans(plans));
  const save = (key: string, plan?: OrderPlan) => (plan ? storage.saveObject(key, plan) : storage.clear(key));
  // What a full device can't keep lasts until the shop is closed.
  void save(GUESTS_ORDER_PLAN, plans.guest).catch(() => {});
  void save(MEMBERS_ORDER_PLAN, plans.member).catch(() => {});
}
