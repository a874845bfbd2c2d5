import { toRecord } from "../../gateway/transformClass";
import type { CustomAttribute } from "../catalog/catalogRecords";
import { getAttributeValue } from "../catalog/getAttributeValue";

/** The two tiers, as the shop names them in a member's record. */
export const typeCard = { redCard: "Red Card", diamondCard: "Diamond Card" } as const;

export type CardTier = (typeof typeCard)[keyof typeof typeCard];

/** What the shop says of a member's card. Everybody who is not on the upper tier is on the lower one. */
export function getMembership(attributes: CustomAttribute[] | undefined) {
  const read = (code: string) => getAttributeValue(attributes, code);
  return {
    isDiamond: read("trader_ranking") === typeCard.diamondCard,
    /** Empty until the member has a card. */
    cardNumber: read("card_number"),
    points: read("balance_point"),
    /** To be spent until the upper tier, in rupiah. */
    remainingSpend: Math.max(0, Number(read("spend_limit")) - Number(read("spend_amount"))),
    /** Points can be exchanged for a voucher. */
    canExchangePoints: toRecord(read("show_exchange_button"), false) === true,
  };
}
