/** Custom attributes of a customer with data about the membership. */
export const attributeCode = {
  balance_point: "balance_point",
  /** The member's tier. The higher tier is called "Diamond Card". */
  trader_ranking: "trader_ranking",
  card_number: "card_number",
  /** Amount spent towards the higher tier, in rupiah. */
  spend_amount: "spend_amount",
  spend_percentage: "spend_percentage",
  spend_limit: "spend_limit",
  show_exchange_button: "show_exchange_button",
} as const;
