import { deleteItemAsync } from "expo-secure-store";
import { keyValueStorage } from "./keyValueStorage";
import { secureStorage } from "./secureStorage";

jest.mock("expo-secure-store", () => ({ deleteItemAsync: jest.fn() }));

test("deletes an old token after a new installation, but not after an update", async () => {
  keyValueStorage.set("root", "{}");
  await secureStorage.clearPreviousInstallation(["token"]);
  expect(deleteItemAsync).not.toHaveBeenCalled();

  keyValueStorage.remove("root");
  await secureStorage.clearPreviousInstallation(["token"]);
  expect(deleteItemAsync).toHaveBeenCalledWith("token");
});
