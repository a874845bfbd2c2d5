import { deleteItemAsync } from "expo-secure-store";
import { keyValueStorage } from "./keyValueStorage";
import { secureStorage } from "./secureStorage";

jest.mock("expo-secure-store", () => ({ deleteItemAsync: jest.fn() }));

test("a login outlives an update of the shop, but not its removal", async () => {
  keyValueStorage.set("root", "{}");
  await secureStorage.clearPreviousInstallation(["token"]);
  expect(deleteItemAsync).not.toHaveBeenCalled();

  keyValueStorage.remove("root");
  await secureStorage.clearPreviousInstallation(["token"]);
  expect(deleteItemAsync).toHaveBeenCalledWith("token");
});
