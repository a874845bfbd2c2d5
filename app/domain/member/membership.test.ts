import { getMembership } from "./membership";

const attributes = (values: Record<string, string>) =>
  Object.entries(values).map(([attribute_code, value]) => ({ attribute_code, value }));

test.each([
  ["puts a member without a card on the red tier", {}, { isDiamond: false, cardNumber: "", remainingSpend: 0 }],
  [
    "calculates the remaining amount from texts",
    { spend_limit: "5000000", spend_amount: "750000" },
    { remainingSpend: 4_250_000 },
  ],
  [
    "has no remaining amount for a member who has spent more than enough",
    { spend_limit: "5000000", spend_amount: "5250000" },
    { remainingSpend: 0 },
  ],
  ["recognizes the diamond tier", { trader_ranking: "Diamond Card" }, { isDiamond: true }],
  ["offers the exchange of points if the flag is a number", { show_exchange_button: "1" }, { canExchangePoints: true }],
  [
    "offers the exchange of points if the flag is a boolean",
    { show_exchange_button: "true" },
    { canExchangePoints: true },
  ],
  ["doesn't offer the exchange of points", { show_exchange_button: "0" }, { canExchangePoints: false }],
])("%s", (_name, values, expected) => expect(getMembership(attributes(values))).toMatchObject(expected));
