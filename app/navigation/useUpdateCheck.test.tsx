/*
 * Checks how versions are compared, and then follows a compulsory update from the server's reply
 * to the hook's offer. The dialog is tested separately, with its own properties.
 */
import { act, render, renderHook, screen } from "@testing-library/react-native";
import { testShop } from "../data/testShop";
import { DeviceHelper } from "../gateway/DeviceHelper";
import { UpdateDialog } from "./UpdateDialog";
import { isNewerVersion, useUpdateCheck } from "./useUpdateCheck";

test.each([
  ["1.10.0", "1.9.2", true],
  ["1.9.2", "1.9.2", false],
  ["1.9.1", "1.9.2", false],
  ["2.0", "1.9.2", true],
  ["1.9", "1.9.2", false],
  ["", "1.9.2", false],
])("checks whether version %j is newer than %s: %s", (version, installed, expected) =>
  expect(isNewerVersion(version, installed)).toBe(expected),
);

test("requires an update on phones, even if the shopper has declined an optional one", async () => {
  jest.spyOn(DeviceHelper, "getVersion").mockReturnValue("1.9.2");
  // Stays a JSON text, because `fetchUpdateOffer` parses the reply itself.
  const newestVersion = JSON.stringify({ version: "1.10.0", isForceUpdate: true });
  testShop({ "GET rest/V1/check-update/android": newestVersion });
  const { result } = await renderHook(useUpdateCheck);
  // Saves `needUpdate: false`, which would suppress an optional offer.
  await act(() => result.current.declineUpdate());
  await act(() => result.current.checkForUpdate());
  expect(result.current.updateOffer).toBe("compulsory");

  const texts = { headerTitle: "Versi baru", contentTitle: "Unduh di Play Store" };
  await render(<UpdateDialog {...texts} forceUpdate onAction={() => {}} onDismiss={() => {}} />);
  expect(screen.getByText("UNDUH")).toBeVisible();
  // Without this button, the shopper has no visible way to cancel the update.
  expect(screen.queryByText("BATALKAN")).toBeNull();
});
