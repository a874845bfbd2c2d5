import { getRegionName } from "../../../domain/member/address";
import type { Address } from "../../../domain/member/memberRecords";
import { getParentOrOwnItemId } from "../../../domain/order/orderItems";
import type { ReturnItemChoice } from "../../../domain/order/returnRequest";
import { getString } from "../../../theme/getString";

const POSITIVE_WHOLE_NUMBER = /^\d*[1-9]\d*$/;

export const EMPTY_RETURN_CHOICE: ReturnItemChoice = { quantity: "" };

export type CompleteReturnChoice = ReturnItemChoice & Required<Pick<ReturnItemChoice, "item" | "reason">>;

const hasAnyInput = ({ item, quantity, reason }: ReturnItemChoice) =>
  item !== undefined || quantity !== "" || reason !== undefined;

export function getQuantityError(choice: ReturnItemChoice, choices: readonly ReturnItemChoice[]): string | undefined {
  const { item, available, quantity } = choice;
  if (!item || available === undefined) return undefined;
  if (available < 1) return getString("nothingToReturn");
  // An empty error marks the field without showing a message.
  if (quantity === "") return "";
  if (!POSITIVE_WHOLE_NUMBER.test(quantity)) return getString("quantityFromOne");
  const id = getParentOrOwnItemId(item);
  // A product can be chosen twice, with different reasons. Both quantities count.
  const choicesOfProduct = choices.filter((other) => other.item && getParentOrOwnItemId(other.item) === id);
  const totalQuantity = choicesOfProduct.reduce((total, other) => total + Number(other.quantity), 0);
  return totalQuantity > available ? getString("quantityAtMost", { count: available }) : undefined;
}

/** The courier needs all of these fields to find the shopper. */
export const isCompletePickupAddress = (address: Address): boolean =>
  [address.firstname, address.lastname, address.city, getRegionName(address), address.telephone].every(Boolean);

/** Returns undefined until every choice that the shopper has started is complete. */
export function getChoicesIfComplete(choices: readonly ReturnItemChoice[]): CompleteReturnChoice[] | undefined {
  const isComplete = (choice: ReturnItemChoice): choice is CompleteReturnChoice =>
    choice.item !== undefined && choice.reason !== undefined && getQuantityError(choice, choices) === undefined;
  const startedChoices = choices.filter(hasAnyInput);
  return startedChoices.length > 0 && startedChoices.every(isComplete) ? startedChoices : undefined;
}
