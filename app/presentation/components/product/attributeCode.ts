/** Custom attributes of a customer that carry the membership. */
export const attributeCode = {
  balance_point: "balance_point",
  /** "Diamond Card" for the upper tier. */
  trader_ranking: "trader_ranking",
  card_number: "card_number",
  /** Spent towards the upper tier, in rupiah. */
  spend_amount: "spend_amount",
  /** The same in per cent of `spend_limit`. */
  spend_percentage: "spend_percentage",
  spend_limit: "spend_limit",
  show_exchange_button: "show_exchange_button",
} as const;
