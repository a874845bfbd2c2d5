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
 * What the shopper who is there has chosen for the next order. Missing until the device has been asked, and while a guest's
 * goods are on their way to the member: they can bring another plan along.
 */
export function selectCheckoutChoices(state: RootState): CheckoutChoices | undefined {
  const { data: allChoices } = selectSavedCheckoutChoices(state);
  return selectMergeCart(state).isFetching
    ? undefined
    : allChoices && getShopperChoices(CustomerHelper.userId(), allChoices);
}

/**
 * A guest has no id, and a member has none until somebody has read the profile. Their plan has a place of its own, which a
 * browser forgets with the tab.
 */
const getStorageKey = (memberId: string) => (memberId ? MEMBERS_ORDER_PLAN : GUESTS_ORDER_PLAN);

/** One member's is kept at a time. */
function getShopperChoices(memberId: string, allChoices = getAllChoices()): CheckoutChoices {
  const choices = allChoices[getStorageKey(memberId)];
  return choices?.memberId === memberId ? choices : NO_CHOICES;
}

export function initCheckoutChoices({ getState }: AppStore): void {
  getAllChoices = () => selectSavedCheckoutChoices(getState()).data ?? {};
  void restoreCheckoutChoices();
}

/** At the start, and when another window of the browser has changed what is kept. */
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
 * A guest's plan goes the way of the guest's goods: with them to the member, or away. What the member has chosen since
 * counts more.
 */
export function moveGuestChoicesToMember(isCartMerged: boolean): void {
  const memberId = CustomerHelper.userId();
  const guestChoices = getShopperChoices("");
  if (!memberId || guestChoices === NO_CHOICES) return;
  saveChoices("", undefined);
  const isNewest = (guestChoices.since ?? 0) > (getShopperChoices(memberId).since ?? 0);
  if (isCartMerged && isNewest) saveChoices(memberId, { ...guestChoices, email: undefined, memberId });
}

/** After an order, however the shop hears of it, and when a member signs out. What was chosen since is for the next one. */
export function clearCheckoutChoices({ memberId = CustomerHelper.userId(), since = Date.now() } = {}): void {
  const choices = getShopperChoices(memberId);
  if (choices !== NO_CHOICES && (choices.since ?? 0) <= since) saveChoices(memberId, undefined);
}

function saveChoices(memberId: string, choices: CheckoutChoices | undefined): void {
  const key = getStorageKey(memberId);
  dispatch(setSavedCheckoutChoices({ ...getAllChoices(), [key]: choices }));
  // What a full device can't keep lasts until the shop is closed.
  void (choices ? storage.saveObject(key, choices) : storage.clear(key)).catch(() => {});
}
