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

const NO_CHOICES: CheckoutChoices = {};

let getAllChoices = (): SavedCheckoutChoices => ({});

/**
 * What the current shopper has chosen for the next order. Undefined until it was read from the device, and while a
 * guest's cart is being merged, because the guest's choices may replace the member's.
 */
export function selectCheckoutChoices(state: RootState): CheckoutChoices | undefined {
  const { data: allChoices } = selectSavedCheckoutChoices(state);
  return selectMergeCart(state).isFetching
    ? undefined
    : allChoices && getShopperChoices(CustomerHelper.userId(), allChoices);
}

/**
 * Guests have no id, and neither have members whose profile was never loaded. In a browser, their choices are deleted
 * with the tab.
 */
const getStorageKey = (memberId: string) => (memberId ? MEMBERS_ORDER_PLAN : GUESTS_ORDER_PLAN);

/** The device saves the choices of one member only, who may not be the current one. */
function getShopperChoices(memberId: string, allChoices = getAllChoices()): CheckoutChoices {
  const choices = allChoices[getStorageKey(memberId)];
  return choices?.memberId === memberId ? choices : NO_CHOICES;
}

export function initCheckoutChoices({ getState }: AppStore): void {
  getAllChoices = () => selectSavedCheckoutChoices(getState()).data ?? {};
  void restoreCheckoutChoices();
}

/** Called at app launch, and after another browser tab has changed the choices. */
export async function restoreCheckoutChoices(): Promise<void> {
  const allChoices: SavedCheckoutChoices = {};
  for (const key of [GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN]) {
    const choices = await storage.getObject(key, checkoutChoicesRecord);
    if (choices && areChoicesFresh(choices)) allChoices[key] = choices;
    else if (choices) void storage.clear(key).catch(() => {});
  }
  dispatch(setSavedCheckoutChoices(allChoices));
}

export function updateCheckoutChoices(change: CheckoutChoices): void {
  const memberId = CustomerHelper.userId();
  saveChoices(memberId, { ...getShopperChoices(memberId), ...change, memberId, since: Date.now() });
}

/**
 * If the guest's cart was merged, the member takes over the guest's choices, unless the member's own are newer.
 * Otherwise they are deleted.
 */
export function moveGuestChoicesToMember(isCartMerged: boolean): void {
  const memberId = CustomerHelper.userId();
  const guestChoices = getShopperChoices("");
  if (!memberId || guestChoices === NO_CHOICES) return;
  saveChoices("", undefined);
  const isNewest = (guestChoices.since ?? 0) > (getShopperChoices(memberId).since ?? 0);
  if (isCartMerged && isNewest) saveChoices(memberId, { ...guestChoices, email: undefined, memberId });
}

/** Keeps choices that were made after `since`, because they are for the next order. */
export function clearCheckoutChoices({ memberId = CustomerHelper.userId(), since = Date.now() } = {}): void {
  const choices = getShopperChoices(memberId);
  if (choices !== NO_CHOICES && (choices.since ?? 0) <= since) saveChoices(memberId, undefined);
}

function saveChoices(memberId: string, choices: CheckoutChoices | undefined): void {
  const key = getStorageKey(memberId);
  dispatch(setSavedCheckoutChoices({ ...getAllChoices(), [key]: choices }));
  // If the storage is full, the choices last until the application is closed.
  void (choices ? storage.saveObject(key, choices) : storage.clear(key)).catch(() => {});
}
