/*
 * Checks the card form from typing to payment: formatting the input, merging changes, finding
 * errors and building the fields for the payment gateway. New cards are built from the typed
 * values, and saved cards come from PaymentHelper.convertData, so their token and type pass
 * through the real conversion. Most cases change one field of a complete card, which ties each
 * result to that field.
 */
import {
  applyCardChange,
  buildNewCardFields,
  buildSavedCardFields,
  formatTypedCardNumber,
  formatTypedYear,
  getCardErrors,
} from "./cardEntry";
import { PaymentHelper } from "./PaymentHelper";
import type { PaymentMethod } from "./paymentMethods";

/**
 * The number passes the Luhn check: its digits add up to 40 after every second one from the right
 * is doubled. The security code starts with 0, so it would lose a digit if it were turned into a
 * number.
 */
const card = { cardNumber: "4811 1111 1111 1114", expireDate: { month: "09", year: "27" }, cvv: "012" };
const fields = { card_number: "4811111111111114", card_exp_month: "09", card_exp_year: "2027", card_cvv: "012" };

/**
 * The record is active and has a masked number, so convertData keeps it and the first element
 * exists.
 */
function savedCard(type: string, expirationDate = "2027-09-30"): PaymentMethod {
  const token_details = JSON.stringify({ type, maskedCC: "1114", expirationDate });
  const record = { entity_id: "1", public_hash: "PH", gateway_token: "GT", is_active: true, token_details };
  return PaymentHelper.convertData([record])[0] as PaymentMethod;
}

test.each([
  ["a complete card", {}, fields],
  ["a month with one digit", { expireDate: { month: "9", year: "27" } }, fields],
  ["a month without a year", { expireDate: { month: "09", year: "" } }, undefined],
  ["an empty month", { expireDate: { month: "", year: "27" } }, undefined],
  ["an incomplete number", { cardNumber: "4811 11" }, undefined],
  ["a missing security code", { cvv: "" }, undefined],
  ["an American Express card with a three-digit code", { cardNumber: "3782 8224 6310 005" }, undefined],
  [
    "an American Express card with a four-digit code",
    { cardNumber: "3782 8224 6310 005", cvv: "0123" },
    { ...fields, card_number: "378282246310005", card_cvv: "0123" },
  ],
])("builds the payment gateway's fields for %s", (_name, change, expected) => {
  // The spread is shallow: a changed `expireDate` replaces both month and year, so the cases must
  // give both.
  expect(buildNewCardFields({ ...card, ...change })).toEqual(expected);
});

test("pays with a saved card's token if its expiry date is known and the security code has the right length", () => {
  expect(buildSavedCardFields(savedCard("VI"), { cvv: "012" })).toEqual({ token_id: "GT", card_cvv: "012" });
  expect(buildSavedCardFields(savedCard("AE"), { cvv: "0123" })).toEqual({ token_id: "GT", card_cvv: "0123" });
  // The required length comes from the saved type, because the form has no number for a saved
  // card.
  expect(buildSavedCardFields(savedCard("AE"), { cvv: "012" })).toBeUndefined();
  expect(buildSavedCardFields(savedCard("VI"))).toBeUndefined();
  expect(buildSavedCardFields(savedCard("VI", ""), { cvv: "012" })).toBeUndefined();
});

/**
 * Months count from 0, so 4 is May. Late on the last day, a card for 05/25 is still valid, because
 * it expires when June begins.
 */
const lastDayOfMay = new Date(2025, 4, 31, 23);

test.each([
  ["expires at the end of the month", { expireDate: { month: "05", year: "25" } }, []],
  ["expired last month", { expireDate: { month: "04", year: "25" } }, ["expireDate"]],
  ["has a mistyped digit", { cardNumber: "4811 1111 1111 1115" }, ["cardNumber"]],
  ["has a short security code", { cvv: "01" }, ["cvv"]],
])("finds the errors of a card that %s", (_name, change, expectedFields) => {
  const errors = getCardErrors({ ...card, ...change }, undefined, lastDayOfMay);
  // Valid fields are present as undefined, so only those with a message are kept. The mistyped
  // digit raises the Luhn sum from 40 to 41.
  expect(Object.entries(errors).flatMap(([field, message]) => (message ? field : []))).toEqual(expectedFields);
});

test("finds no error in the empty number and date of a saved card", () => {
  expect(getCardErrors({ cvv: "012" }, savedCard("VI"), lastDayOfMay)).toEqual({});
});

test("formats the card number and the year while the shopper is typing", () => {
  expect(formatTypedCardNumber("48111", "4811")).toBe("4811 1");
  // Deleting the last digit also removes the space before it. Otherwise, the shopper would have to
  // delete the space separately.
  expect(formatTypedCardNumber("4811 1111 ", "4811 1111 1")).toBe("4811 1111");
  // A digit was removed in the middle, so the groups stay uneven and the cursor can stay where it
  // is.
  expect(formatTypedCardNumber("4811 111 1111 1114", card.cardNumber)).toBe("4811 111 1111 1114");
  // "20" stays because no digit follows yet, but "202" already counts as the start of a full year
  // and becomes "2".
  expect(["27", "2027", "202", "20"].map(formatTypedYear)).toEqual(["27", "27", "2", "20"]);
});

test("keeps all fields that a phone fills in at once", () => {
  // Each change sets one part, and `reduce` hands the merged card to the next call. The first call
  // gets undefined and starts from the empty card, which supplies `saveData`.
  const changes = [{ expireDate: { month: "09" } }, { expireDate: { year: "27" } }, { cvv: "012" }];
  const expectedCard = { saveData: true, cvv: "012", expireDate: { month: "09", year: "27" } };
  expect(changes.reduce<object | undefined>(applyCardChange, undefined)).toEqual(expectedCard);
});
