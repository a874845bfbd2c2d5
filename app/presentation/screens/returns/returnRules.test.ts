import { RETURN_RESOLUTION } from "../../../config/orderConstants";
import type { ReturnItemChoice } from "../../../domain/order/returnRequest";
import { EMPTY_RETURN_CHOICE, getCompleteChoices, getQuantityError } from "./returnRules";

const reason = RETURN_RESOLUTION[0];
const shirt = (quantity: string, available = 2): ReturnItemChoice => ({
  item: { item_id: 11, parent_item_id: 10 },
  available,
  quantity,
  reason,
});
const hat: ReturnItemChoice = { item: { item_id: 12 }, available: 1, quantity: "1", reason };

test.each<[string, ReturnItemChoice[], number]>([
  ["nothing", [EMPTY_RETURN_CHOICE], 0],
  ["one product", [shirt("1")], 1],
  ["a second block that was never touched", [shirt("1"), EMPTY_RETURN_CHOICE], 1],
  ["a second block with a reason only", [shirt("1"), { quantity: "", reason }], 0],
  ["no reason", [{ ...shirt("1"), reason: undefined }], 0],
  ["no piece", [shirt("0")], 0],
  ["an emptied field", [shirt("")], 0],
  ["half a piece", [shirt(".5")], 0],
  ["more than was bought", [shirt("3")], 0],
  ["more than is left, in two blocks", [shirt("1"), hat, shirt("2")], 0],
  ["all that is left, for two reasons", [shirt("1"), hat, shirt("1")], 3],
])("a return of %s", (_name, choices, count) => {
  expect(getCompleteChoices(choices)?.length ?? 0).toBe(count);
});

test("a product that has been sent back already says so", () => {
  expect(getQuantityError(shirt("0", 0), [shirt("0", 0)])).toMatch("sudah diajukan");
});
