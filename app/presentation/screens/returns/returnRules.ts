import { getRegionName } from "../../../domain/member/address";
import type { Address } from "../../../domain/member/memberRecords";
import { getReturnItemId, type ReturnItemChoice } from "../../../domain/order/returnRequest";
import { getString } from "../../../theme/getString";

export const EMPTY_RETURN_CHOICE: ReturnItemChoice = { quantity: "" };

export type CompleteReturnChoice = ReturnItemChoice & Required<Pick<ReturnItemChoice, "item" | "reason">>;

/** A part of the form that the shopper has added but not filled in doesn't count. */
const isStarted = ({ item, quantity, reason }: ReturnItemChoice) =>
  item !== undefined || quantity !== "" || reason !== undefined;

/**
 * Returns an empty text to mark the field without a message. A product can be chosen twice, for two reasons, so the
 * quantities of both choices count.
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

/** The courier needs all of these fields to find the shopper. */
export const isCompletePickupAddress = (address: Address): boolean =>
  [address.firstname, address.lastname, address.city, getRegionName(address), address.telephone].every(Boolean);

/** Returns undefined until every choice is complete. */
export function getCompleteChoices(choices: readonly ReturnItemChoice[]): CompleteReturnChoice[] | undefined {
  const started = choices.filter(isStarted);
  const ready = started.filter(
    (choice): choice is CompleteReturnChoice =>
      choice.item !== undefined && choice.reason !== undefined && getQuantityError(choice, choices) === undefined,
  );
  return ready.length > 0 && ready.length === started.length ? ready : undefined;
}
