/*
 * Checks when a list of return choices may be submitted, and the error for a product with nothing
 * left to return.
 */
import { RETURN_RESOLUTION } from "../../../config/orderConstants";
import type { ReturnItemChoice } from "../../../domain/order/returnRequest";
import { EMPTY_RETURN_CHOICE, getChoicesIfComplete, getQuantityError } from "./returnRules";

const reason = RETURN_RESOLUTION[0];
/**
 * The quantity is a string, so empty and fractional input can be tested too.
 */
const shirt = (quantity: string, available = 2): ReturnItemChoice => ({
  item: { item_id: 11, parent_item_id: 10 },
  available,
  quantity,
  reason,
});
const hat: ReturnItemChoice = { item: { item_id: 12 }, available: 1, quantity: "1", reason };

// The third column is the number of accepted choices, and 0 means that the whole list is refused.
// An untouched extra choice is dropped, but one with only a reason blocks the rest. Quantities of
// the same item add up even with another product in between: 1 + 2 exceeds the 2 available, while
// 1 + 1 fits and gives 3 choices with the hat.
test.each<[string, choices: ReturnItemChoice[], acceptedCount: number]>([
  ["no choice", [EMPTY_RETURN_CHOICE], 0],
  ["one product", [shirt("1")], 1],
  ["a product and an empty second choice", [shirt("1"), EMPTY_RETURN_CHOICE], 1],
  ["a product and a second choice with only a reason", [shirt("1"), { quantity: "", reason }], 0],
  ["a product without a reason", [{ ...shirt("1"), reason: undefined }], 0],
  ["a quantity of 0", [shirt("0")], 0],
  ["an empty quantity", [shirt("")], 0],
  ["a quantity of .5", [shirt(".5")], 0],
  ["more than the available quantity", [shirt("3")], 0],
  ["two choices that together exceed the available quantity", [shirt("1"), hat, shirt("2")], 0],
  ["the whole available quantity, for two reasons", [shirt("1"), hat, shirt("1")], 3],
])("accepts only complete choices: %s", (_name, choices, acceptedCount) => {
  // A result of `undefined` and an empty list both count as 0 here.
  expect(getChoicesIfComplete(choices)?.length ?? 0).toBe(acceptedCount);
});

test("shows an error for a product that has already been returned", () => {
  expect(getQuantityError(shirt("0", 0), [shirt("0", 0)])).toMatch("sudah diajukan");
});
