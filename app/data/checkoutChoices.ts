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

const { GUEST_CHECKOUT_CHOICES, MEMBER_CHECKOUT_CHOICES } = MEMORY_GATEWAY;

const storage = new StorageGateway();

/** Always the same object, because a new one would make components render again. */
const NO_CHOICES: CheckoutChoices = {};

let getAllChoices = (): SavedCheckoutChoices => ({});

/**
 * What the current shopper has chosen for the next order. Undefined until it was read from the device, and while a
 * guest's cart is being merged, because the guest's choices may replace the member's.
 */
export function selectCheckoutChoices(state: RootState): CheckoutChoices | undefined {
  const { data: allChoices } = selectSavedCheckoutChoices(state);
  const isMergingCart = selectMergeCart(state).isFetching;
  if (!allChoices || isMergingCart) return undefined;
  return findChoices(CustomerHelper.userId(), allChoices) ?? NO_CHOICES;
}

/** A member without a loaded profile has no id either. */
const GUEST_ID = "";

/** Browsers delete the guest's choices with the tab. */
const getStorageKey = (memberId: string) => (memberId === GUEST_ID ? GUEST_CHECKOUT_CHOICES : MEMBER_CHECKOUT_CHOICES);

/** The device saves the choices of one member only, who may not be the current one. */
function findChoices(memberId: string, allChoices = getAllChoices()): CheckoutChoices | undefined {
  const choices = allChoices[getStorageKey(memberId)];
  return choices?.memberId === memberId ? choices : undefined;
}

export function initCheckoutChoices({ getState }: AppStore): void {
  getAllChoices = () => selectSavedCheckoutChoices(getState()).data ?? {};
  void restoreCheckoutChoices();
}

export async function restoreCheckoutChoices(): Promise<void> {
  const allChoices: SavedCheckoutChoices = {};
  for (const key of [GUEST_CHECKOUT_CHOICES, MEMBER_CHECKOUT_CHOICES]) {
    const choices = await storage.getObject(key, checkoutChoicesRecord);
    if (!choices) continue;
    if (areChoicesFresh(choices)) allChoices[key] = choices;
    else void storage.clear(key).catch(() => {});
  }
  dispatch(setSavedCheckoutChoices(allChoices));
}

export function updateCheckoutChoices(change: CheckoutChoices): void {
  const memberId = CustomerHelper.userId();
  saveChoices(memberId, { ...findChoices(memberId), ...change, since: Date.now() });
}

/**
 * If the guest's cart was merged, the member takes over the guest's choices, unless the member's own are newer.
 * Otherwise they are deleted.
 */
export function moveGuestChoicesToMember(isCartMerged: boolean): void {
  const memberId = CustomerHelper.userId();
  const guestChoices = findChoices(GUEST_ID);
  if (memberId === GUEST_ID || !guestChoices) return;
  deleteChoices(GUEST_ID);
  const areNewer = getTime(guestChoices) > getTime(findChoices(memberId));
  if (isCartMerged && areNewer) saveChoices(memberId, { ...guestChoices, email: undefined });
}

/** Keeps choices that were made after `since`, because they are for the next order. */
export function clearCheckoutChoices({ memberId = CustomerHelper.userId(), since = Date.now() } = {}): void {
  const choices = findChoices(memberId);
  if (choices && getTime(choices) <= since) deleteChoices(memberId);
}

const getTime = (choices?: CheckoutChoices) => choices?.since ?? 0;

function saveChoices(memberId: string, choices: CheckoutChoices): void {
  const key = getStorageKey(memberId);
  const ownChoices = { ...choices, memberId };
  dispatch(setSavedCheckoutChoices({ ...getAllChoices(), [key]: ownChoices }));
  // If the storage is full, the choices last until the application is closed.
  void storage.saveObject(key, ownChoices).catch(() => {});
}

function deleteChoices(memberId: string): void {
  const key = getStorageKey(memberId);
  dispatch(setSavedCheckoutChoices({ ...getAllChoices(), [key]: undefined }));
  void storage.clear(key).catch(() => {});
}
