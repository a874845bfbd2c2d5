// When a return can be sent.

import { getRegionName } from "../../../domain/member/address";
import type { Address } from "../../../domain/member/memberRecords";
import { getReturnItemId, type ReturnItemChoice } from "../../../domain/order/returnRequest";
import { getString } from "../../../theme/getString";

export const EMPTY_RETURN_CHOICE: ReturnItemChoice = { quantity: "" };

export type CompleteReturnChoice = ReturnItemChoice & Required<Pick<ReturnItemChoice, "item" | "reason">>;

/** A block that was added and never touched doesn't count. */
const isStarted = ({ item, quantity, reason }: ReturnItemChoice) =>
  item !== undefined || quantity !== "" || reason !== undefined;

/**
 * What is wrong with the quantity of a choice. An empty text marks the field without words. The same product may be
 * chosen twice, for two reasons: then both together have to be left.
 */
export function getQuantityError(choice: ReturnItemChoice, choices: readonly ReturnItemChoice[]): string | undefined {
  const { item, available, quantity } = choice;
  if (!item || available === undefined) return undefined;
  if (available < 1) return getString("nothingToReturn");
  if (quantity === "") return "";
  if (!/^\d*[1-9]\d*$/.test(quantity)) return getString("quantityFromOne");
  const id = getReturnItemId(item);
  const wanted = choices
    .filter((other) => other.item && getReturnItemId(other.item) === id)
    .reduce((sum, other) => sum + Number(other.quantity), 0);
  return wanted > available ? getString("quantityAtMost", { count: available }) : undefined;
}

/** Whoever fetches the goods must find the shopper. */
export const isCompletePickupAddress = (address: Address): boolean =>
  [address.firstname, address.lastname, address.city, getRegionName(address), address.telephone].every(Boolean);

/** The choices to send, once each of them is complete. */
export function getCompleteChoices(choices: readonly ReturnItemChoice[]): CompleteReturnChoice[] | undefined {
  const started = choices.filter(isStarted);
  const ready = started.filter(
    (choice): choice is CompleteReturnChoice =>
      choice.item !== undefined && choice.reason !== undefined && getQuantityError(choice, choices) === undefined,
  );
  return ready.length > 0 && ready.length === started.length ? ready : undefined;
}
