import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { keyValueStorage } from "../platform/keyValueStorage";
import { secureStorage } from "../platform/secureStorage";
import { StorageGateway } from "./StorageGateway";

const storage = new StorageGateway();

beforeEach(() => jest.restoreAllMocks());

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
    await new Promise((resolve) => setImmediate(resolve));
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

test("a login that can't be read is none for all who ask, until the next start finds it on the device", async () => {
  const read = jest.spyOn(secureStorage, "get").mockRejectedValueOnce(new Error("Could not decrypt the value"));
  read.mockResolvedValue("A1");
  const remove = jest.spyOn(secureStorage, "remove");
  const ask = () => storage.get(MEMORY_GATEWAY.GOPAY_AUTHCODE);
  expect(await Promise.all([ask(), ask()])).toEqual([null, null]);
  expect(await ask()).toBeNull();
  expect(remove).not.toHaveBeenCalled();
});

test("a login that can't be written holds until the end, and leaves no older one to the next start", async () => {
  jest.spyOn(secureStorage, "set").mockRejectedValue(new Error("Could not encrypt the value"));
  const remove = jest.spyOn(secureStorage, "remove").mockResolvedValue();
  await storage.saveString(TokenType.Customer, "C2");
  expect(await storage.get(TokenType.Customer)).toBe("C2");
  expect(remove).toHaveBeenCalledWith(TokenType.Customer);
});
