import { toRecord } from "../../gateway/transformClass";
import type { CustomAttribute } from "../catalog/catalogRecords";
import { getAttributeValue } from "../catalog/getAttributeValue";

export const typeCard = { redCard: "Red Card", diamondCard: "Diamond Card" } as const;

export type CardTier = (typeof typeCard)[keyof typeof typeCard];

export function getMembership(attributes: CustomAttribute[] | undefined) {
  const read = (code: string) => getAttributeValue(attributes, code);
  return {
    isDiamond: read("trader_ranking") === typeCard.diamondCard,
    cardNumber: read("card_number"),
    points: read("balance_point"),
    /** How many rupiah the member still has to spend to reach the diamond tier. */
    remainingSpend: Math.max(0, Number(read("spend_limit")) - Number(read("spend_amount"))),
    canExchangePoints: toRecord(read("show_exchange_button"), false) === true,
  };
}
