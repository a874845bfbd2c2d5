import { keyValueStorage } from "../../platform/keyValueStorage";
import { claimPurchaseReport } from "./claimPurchaseReport";

test("allows only one report of a purchase, even if the storage is full", () => {
  jest.spyOn(keyValueStorage, "set").mockImplementation(() => {
    throw new Error("QuotaExceededError");
  });
  expect([7, 7, "7"].map(claimPurchaseReport)).toEqual([true, false, false]);
});
