import {
  applyCardChange,
  buildNewCardFields,
  buildSavedCardFields,
  formatTypedCardNumber,
  formatTypedYear,
  getCardErrors,
} from "./cardEntry";
import { PaymentHelper } from "./PaymentHelper";

const card = { cardNumber: "4811 1111 1111 1114", expireDate: { month: "09", year: "27" }, cvv: "012" };
const fields = { card_number: "4811111111111114", card_exp_month: "09", card_exp_year: "2027", card_cvv: "012" };

const savedCard = (type: string, expirationDate = "2027-09-30") =>
  PaymentHelper.convertData([
    {
      ...{ entity_id: 1, public_hash: "PH", gateway_token: "GT", is_active: true },
      token_details: JSON.stringify({ type, maskedCC: "1114", expirationDate }),
    },
  ])[0] as NonNullable<ReturnType<typeof PaymentHelper.convertData>[0]>;

test.each([
  ["a whole card", {}, fields],
  ["a month of one digit", { expireDate: { month: "9", year: "27" } }, fields],
  ["a month alone", { expireDate: { month: "09", year: "" } }, undefined],
  ["an emptied month", { expireDate: { month: "", year: "27" } }, undefined],
  ["half a number", { cardNumber: "4811 11" }, undefined],
  ["no code", { cvv: "" }, undefined],
  ["an American Express card with three digits", { cardNumber: "3782 8224 6310 005" }, undefined],
  [
    "an American Express card with its four digits",
    { cardNumber: "3782 8224 6310 005", cvv: "0123" },
    { ...fields, card_number: "378282246310005", card_cvv: "0123" },
  ],
])("%s: what the gateway gets of it", (_name, change, sent) => {
  expect(buildNewCardFields({ ...card, ...change })).toEqual(sent);
});

test("a saved card is paid with by its token and as many digits as its kind has", () => {
  expect(buildSavedCardFields(savedCard("VI"), { cvv: "012" })).toEqual({ token_id: "GT", card_cvv: "012" });
  expect(buildSavedCardFields(savedCard("AE"), { cvv: "0123" })).toEqual({ token_id: "GT", card_cvv: "0123" });
  expect(buildSavedCardFields(savedCard("AE"), { cvv: "012" })).toBeUndefined();
  expect(buildSavedCardFields(savedCard("VI"))).toBeUndefined();
  expect(buildSavedCardFields(savedCard("VI", ""), { cvv: "012" })).toBeUndefined();
});

test.each([
  ["valid to the end of its month", { expireDate: { month: "05", year: "25" } }, []],
  ["expired last month", { expireDate: { month: "04", year: "25" } }, ["expireDate"]],
  ["a digit mistyped", { cardNumber: "4811 1111 1111 1115" }, ["cardNumber"]],
  ["too short a code", { cvv: "01" }, ["cvv"]],
])("a card %s", (_name, change, wrong) => {
  const problems = getCardErrors({ ...card, ...change }, savedCard("VI", ""), new Date(2025, 4, 31, 23));
  const ofNew = getCardErrors({ ...card, ...change }, undefined, new Date(2025, 4, 31, 23));
  expect(Object.entries(ofNew).flatMap(([box, text]) => (text ? box : []))).toEqual(wrong);
  expect(problems.cardNumber ?? problems.expireDate).toBeUndefined();
});

test("typing: groups follow the end of the number, and wait while its middle is changed", () => {
  expect(formatTypedCardNumber("48111", "4811")).toBe("4811 1");
  expect(formatTypedCardNumber("4811 1111 ", "4811 1111 1")).toBe("4811 1111");
  expect(formatTypedCardNumber("4811 111 1111 1114", card.cardNumber)).toBe("4811 111 1111 1114");
  // Phones fill in the year with four digits, and some shoppers type it like this.
  expect(["27", "2027", "202", "20"].map(formatTypedYear)).toEqual(["27", "27", "2", "20"]);
});

test("boxes that are filled in at once keep each other's digits", () => {
  const filled = [{ expireDate: { month: "09" } }, { expireDate: { year: "27" } }, { cvv: "012" }];
  expect(filled.reduce<object | undefined>(applyCardChange, undefined)).toEqual({
    ...{ saveData: true, cvv: "012" },
    expireDate: { month: "09", year: "27" },
  });
});
