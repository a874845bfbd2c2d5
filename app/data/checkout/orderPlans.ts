import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { type OrderPlans, orderPlan } from "../../domain/payment/orderPlan";
import { dispatch } from "../../gateway/dispatch";
import { StorageGateway } from "../../gateway/StorageGateway";
import { setOrderPlans } from "../../state/checkout";

const { GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN } = MEMORY_GATEWAY;

const storage = new StorageGateway();

/** At the start, and when another window of the browser has changed what is kept. */
export async function readOrderPlans(): Promise<void> {
  const read = async (key: string) => (await storage.getObject(key, orderPlan)) ?? undefined;
  const [guest, member] = await Promise.all([read(GUESTS_ORDER_PLAN), read(MEMBERS_ORDER_PLAN)]);
  dispatch(setOrderPlans({ guest, member }));
}

export function keepOrderPlans(plans: OrderPlans): void {
  dispatch(setOrderPlans(plans));
  const keep = (key: string, plan: unknown) => (plan ? storage.saveObject(key, plan) : storage.clear(key));
  // What a full device can't keep lasts until the shop is closed.
  void keep(GUESTS_ORDER_PLAN, plans.guest).catch(() => {});
  void keep(MEMBERS_ORDER_PLAN, plans.member).catch(() => {});
}

/** After the order, and when a member signs out. */
export const forgetOrderPlans = () => keepOrderPlans({});
