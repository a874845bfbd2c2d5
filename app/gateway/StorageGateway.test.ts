import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { keyValueStorage } from "../platform/keyValueStorage";
import { secureStorage } from "../platform/secureStorage";
import { StorageGateway } from "./StorageGateway";

const storage = new StorageGateway();

beforeEach(() => jest.restoreAllMocks());

test("saves records as JSON, corrects the types of their fields, and returns null for invalid records", async () => {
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

test("returns a new token before it is saved, and leaves none on the device after a quick sign-out", async () => {
  const savedTexts = new Map<string, string>();
  jest.spyOn(secureStorage, "set").mockImplementation(async (key, text) => {
    await new Promise((resolve) => setImmediate(resolve));
    savedTexts.set(key, text);
  });
  jest.spyOn(secureStorage, "remove").mockImplementation(async (key) => void savedTexts.delete(key));

  const saving = storage.saveString(TokenType.Customer, "C1");
  expect(await storage.get(TokenType.Customer)).toBe("C1");
  expect(savedTexts.size).toBe(0);
  await storage.clear(TokenType.Customer);
  await saving;

  expect(savedTexts.size).toBe(0);
  expect(await storage.get(TokenType.Customer)).toBeNull();
  expect(keyValueStorage.getString(TokenType.Customer)).toBeUndefined();
});

test("treats a code that can't be read as missing, but leaves it on the device", async () => {
  const read = jest.spyOn(secureStorage, "get").mockRejectedValueOnce(new Error("Could not decrypt the value"));
  read.mockResolvedValue("A1");
  const remove = jest.spyOn(secureStorage, "remove");
  const getCode = () => storage.get(MEMORY_GATEWAY.GOPAY_AUTHCODE);
  expect(await Promise.all([getCode(), getCode()])).toEqual([null, null]);
  expect(await getCode()).toBeNull();
  expect(remove).not.toHaveBeenCalled();
});

test("keeps a token in memory if the storage is full, and deletes the old one from the device", async () => {
  jest.spyOn(secureStorage, "set").mockRejectedValue(new Error("Could not encrypt the value"));
  const remove = jest.spyOn(secureStorage, "remove").mockRejectedValue(new Error("Could not delete the item"));
  await storage.saveString(TokenType.Customer, "C2");
  expect(await storage.get(TokenType.Customer)).toBe("C2");
  expect(remove).toHaveBeenCalledWith(TokenType.Customer);
  await storage.clear(TokenType.Customer);
  expect(await storage.get(TokenType.Customer)).toBeNull();
});

test("keeps other texts in memory, too, until they are deleted or the storage has space again", async () => {
  await storage.saveString("record", "old");
  const save = jest.spyOn(keyValueStorage, "set").mockImplementation(() => {
    throw new Error('Failed to set value for key "record"!');
  });
  await storage.saveString("record", "new");
  expect([await storage.get("record"), keyValueStorage.getString("record")]).toEqual(["new", "old"]);
  await storage.clear("record");
  expect(await storage.get("record")).toBeNull();

  await storage.saveString("record", "new");
  save.mockRestore();
  await storage.saveString("record", "newest");
  expect([await storage.get("record"), keyValueStorage.getString("record")]).toEqual(["newest", "newest"]);
});
