import type { CustomAttribute } from "../catalog/catalogRecords";
import { getAttributeValue } from "../catalog/getAttributeValue";
import { attributeCode } from "./attributeCode";

export const typeCard = { redCard: "Red Card", diamondCard: "Diamond Card" } as const;

export type CardTier = (typeof typeCard)[keyof typeof typeCard];

export function getMembership(attributes: CustomAttribute[] | undefined) {
  const read = (code: string) => getAttributeValue(attributes, code);
  const tier = read(attributeCode.trader_ranking) || typeCard.redCard;
  const exchangeFlag = read(attributeCode.show_exchange_button);
  return {
    tier,
    isDiamond: tier === typeCard.diamondCard,
    cardNumber: read(attributeCode.card_number),
    points: read(attributeCode.balance_point),
    spendPercentage: Number(read(attributeCode.spend_percentage)),
    /** How many rupiah the member still has to spend to reach the diamond tier. */
    remainingSpend: Math.max(0, Number(read(attributeCode.spend_limit)) - Number(read(attributeCode.spend_amount))),
    canExchangePoints: exchangeFlag === "true" || Number(exchangeFlag) > 0,
  };
}
