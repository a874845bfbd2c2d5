import { getMembership } from "./membership";

const attributes = (values: Record<string, string>) =>
  Object.entries(values).map(([attribute_code, value]) => ({ attribute_code, value }));

test.each([
  ["a member without a card is on the lower tier", {}, { isDiamond: false, cardNumber: "", remainingSpend: 0 }],
  ["amounts come as texts", { spend_limit: "5000000", spend_amount: "750000" }, { remainingSpend: 4_250_000 }],
  [
    "who has spent more than enough misses nothing",
    { spend_limit: "5000000", spend_amount: "5250000" },
    { remainingSpend: 0 },
  ],
  ["the upper tier", { trader_ranking: "Diamond Card" }, { isDiamond: true }],
  ["points for a voucher, by a number", { show_exchange_button: "1" }, { canExchangePoints: true }],
  ["points for a voucher, by a flag", { show_exchange_button: "true" }, { canExchangePoints: true }],
  ["no points for a voucher", { show_exchange_button: "0" }, { canExchangePoints: false }],
])("%s", (_name, values, expected) => expect(getMembership(attributes(values))).toMatchObject(expected));
