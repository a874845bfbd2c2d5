import { MEMORY_GATEWAY } from "../config/storageKeys";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import {
  areChoicesFresh,
  type CheckoutChoices,
  checkoutChoicesRecord,
  type SavedCheckoutChoices,
  toSavedPaymentMethod,
} from "../domain/payment/CheckoutChoices";
import { PaymentHelper } from "../domain/payment/PaymentHelper";
import type { PaymentMethod } from "../domain/payment/paymentMethods";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { selectMergeCart } from "../state/cart";
import { selectSavedCheckoutChoices, setSavedCheckoutChoices } from "../state/checkout";
import type { AppStore, RootState } from "./store";

const { GUEST_CHECKOUT_CHOICES, MEMBER_CHECKOUT_CHOICES } = MEMORY_GATEWAY;

const storage = new StorageGateway();

/** A constant, because components would render again if a selector returned a new object each time. */
const NO_CHOICES: CheckoutChoices = {};

/** Set by `initCheckoutChoices`. The store can't be imported here, because its epics import this file. */
let store: AppStore | undefined;

const getAllCheckoutChoices = (): SavedCheckoutChoices =>
  (store && selectSavedCheckoutChoices(store.getState()).data) ?? {};

/**
 * Returns undefined until the choices have been restored from the device. Also returns undefined while a guest's cart
 * is being merged, because the merge can replace the member's choices with the guest's.
 */
export function selectCheckoutChoices(state: RootState): CheckoutChoices | undefined {
  const { data: allChoices } = selectSavedCheckoutChoices(state);
  const isMergingCart = selectMergeCart(state).isFetching;
  if (!allChoices || isMergingCart) return undefined;
  return findCheckoutChoices(CustomerHelper.userId(), allChoices) ?? NO_CHOICES;
}

/** Until the profile is loaded, members have this id too. */
export const GUEST_ID = "";

/** The guest's choices have their own key, so that browsers can delete them when the tab is closed. */
const getChoicesStorageKey = (memberId: string) =>
  memberId === GUEST_ID ? GUEST_CHECKOUT_CHOICES : MEMBER_CHECKOUT_CHOICES;

function findCheckoutChoices(memberId: string, allChoices = getAllCheckoutChoices()): CheckoutChoices | undefined {
  const choices = allChoices[getChoicesStorageKey(memberId)];
  return choices?.memberId === memberId ? choices : undefined;
}

export function initCheckoutChoices(newStore: AppStore): void {
  store = newStore;
  void restoreCheckoutChoices();
}

export async function restoreCheckoutChoices(): Promise<void> {
  const allChoices: SavedCheckoutChoices = {};
  for (const key of [GUEST_CHECKOUT_CHOICES, MEMBER_CHECKOUT_CHOICES]) {
    const choices = await storage.getObject(key, checkoutChoicesRecord);
    if (!choices) continue;
    if (areChoicesFresh(choices)) allChoices[key] = choices;
    else void storage.clear(key);
  }
  dispatch(setSavedCheckoutChoices(allChoices));
}

export function updateCheckoutChoices(change: CheckoutChoices): void {
  const memberId = CustomerHelper.userId();
  saveCheckoutChoices(memberId, { ...findCheckoutChoices(memberId), ...change, since: Date.now() });
}

export function choosePaymentMethod(method: PaymentMethod): void {
  // The shop itself only reads the second value.
  PaymentHelper.saveDefaultPayemnt(method);
  updateCheckoutChoices({ method: toSavedPaymentMethod(method) });
}

/** Called after a sign-in. The guest's choices replace older choices of the member. */
export function moveGuestChoicesToMember(): void {
  const memberId = CustomerHelper.userId();
  const guestChoices = findCheckoutChoices(GUEST_ID);
  if (!guestChoices) return;
  deleteCheckoutChoices(GUEST_ID);
  // Members use the e-mail address of their profile.
  const { email: _guestEmail, ...choices } = guestChoices;
  const areNewer = getChoiceTime(choices) > getChoiceTime(findCheckoutChoices(memberId));
  if (areNewer) saveCheckoutChoices(memberId, choices);
}

/** Keeps choices that were made after `madeUntil`, because they are for the next order. */
export function clearCheckoutChoices({
  memberId = CustomerHelper.userId(),
  madeUntil = Number.POSITIVE_INFINITY,
} = {}): void {
  const choices = findCheckoutChoices(memberId);
  if (choices && getChoiceTime(choices) <= madeUntil) deleteCheckoutChoices(memberId);
}

const getChoiceTime = (choices?: CheckoutChoices) => choices?.since ?? 0;

function saveCheckoutChoices(memberId: string, choices: CheckoutChoices): void {
  const key = getChoicesStorageKey(memberId);
  const ownChoices = { ...choices, memberId };
  dispatch(setSavedCheckoutChoices({ ...getAllCheckoutChoices(), [key]: ownChoices }));
  void storage.saveObject(key, ownChoices);
}

function deleteCheckoutChoices(memberId: string): void {
  const key = getChoicesStorageKey(memberId);
  dispatch(setSavedCheckoutChoices({ ...getAllCheckoutChoices(), [key]: undefined }));
  void storage.clear(key);
}
