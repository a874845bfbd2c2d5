import { TokenType } from "../config/storageKeys";
import { keyValueStorage } from "../platform/keyValueStorage";
import { secureStorage } from "../platform/secureStorage";
import { StorageGateway } from "./StorageGateway";

const storage = new StorageGateway();

test("records are kept as text, and one that can't be read, or is none, counts as missing", async () => {
  await storage.saveObject("record", { id: 7, names: "Ani" });
  expect(await storage.getObject("record", { id: 0, names: [""] })).toEqual({ id: 7, names: ["Ani"] });
  expect(await storage.get("record")).toBe('{"id":7,"names":"Ani"}');

  for (const text of ["{id:", "7", '"Ani"', "null"]) {
    await storage.saveString("record", text);
    expect(await storage.getObject("record", { id: 0 })).toBeNull();
  }
  await storage.clear("record");
  expect(await storage.get("record")).toBeNull();
});

test("the customer token is at hand before its write ends, and gone from the device after a quick sign-out", async () => {
  const device = new Map<string, string>();
  jest.spyOn(secureStorage, "set").mockImplementation(async (key, text) => {
    await new Promise((resolve) => setTimeout(resolve, 5));
    device.set(key, text);
  });
  jest.spyOn(secureStorage, "remove").mockImplementation(async (key) => void device.delete(key));

  const write = storage.saveString(TokenType.Customer, "C1");
  expect(await storage.get(TokenType.Customer)).toBe("C1");
  expect(device.size).toBe(0);
  await storage.clear(TokenType.Customer);
  await write;

  expect(device.size).toBe(0);
  expect(await storage.get(TokenType.Customer)).toBeNull();
  expect(keyValueStorage.getString(TokenType.Customer)).toBeUndefined();
});
