import * as tracking from "expo-tracking-transparency";
import { appState } from "./appState";
import { requestTrackingPermission } from "./trackingPermission.connected";

jest.mock("expo-tracking-transparency");

test("asks about tracking once the application is active, because iOS ignores earlier questions", async () => {
  const ask = jest.mocked(tracking.requestTrackingPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.spyOn(appState, "current", "get").mockReturnValue("inactive");
  const onChange = jest.spyOn(appState, "onChange").mockReturnValue(() => {});
  const status = requestTrackingPermission();
  const [reportState] = onChange.mock.lastCall ?? [];
  reportState?.("background");
  await Promise.resolve();
  expect(ask).not.toHaveBeenCalled();
  reportState?.("active");
  expect(await status).toBe("authorized");
});
