/*
 * Checks how addWalletFields merges a member's GoPay and OVO accounts into the cart's payment
 * methods, matched by code. Each case lists the fields expected for the two wallets, while the
 * bank transfer must stay unchanged.
 */
import { addWalletFields } from "./addWalletFields";

const offers = [{ code: "gopay" }, { code: "ovolinkage_payment" }, { code: "banktransfer" }];
/**
 * GoPay's balance stays a number, whereas OVO's points become the text "70000".
 */
const wallet = { name: "GOPAY_WALLET", active: true, balance: { value: 50000, currency: "IDR" } };

test.each([
  ["a linking that the member hasn't finished", { status: true, response: "PENDING" }, [{}, {}]],
  ["no linked wallet", { status: true, response: '{"payment_options":{}}' }, [{}, {}]],
  ["no response yet", undefined, [{}, {}]],
  [
    "both wallets",
    {
      status: true,
      response: JSON.stringify({ payment_options: [wallet] }),
      ovo_response: { balance_point: 70000, mobile: "0812" },
    },
    [
      { active: true, balanceAmount: 50000, balanceCurrency: "IDR" },
      { active: true, balanceAmount: "70000", balanceCurrency: "IDR", phoneNumber: "0812" },
    ],
  ],
  ["an OVO account that can't be loaded", { ovo_response_error: "Coba lagi" }, [{}, { errorMessage: "Coba lagi" }]],
])("adds what is known about the wallets to the cart's payment methods: %s", (_name, account, [goPay, ovo]) => {
  // `toEqual` ignores undefined fields, so {} means that nothing is known about a wallet.
  expect(addWalletFields(offers, account)).toEqual([{ ...offers[0], ...goPay }, { ...offers[1], ...ovo }, offers[2]]);
});
