import { Linking } from "react-native";
import { links } from "./links";

test("returns the new link after the shopper has left with Back and opened another link", async () => {
  const getInitialURL = jest.spyOn(Linking, "getInitialURL").mockResolvedValue("kelvanti://promo");
  await links.takeLaunchLink();
  getInitialURL.mockResolvedValue("kelvanti://cart");
  expect(await links.takeLaunchLink()).toBe("kelvanti://cart");
  expect(await links.takeResumeLink()).toBeNull();
});

test("returns a link only once, although Android sends it twice when it recreates the window", async () => {
  const [, sendUrlEvent] = jest.mocked(Linking.addEventListener).mock.calls[0] ?? [];
  jest.spyOn(Linking, "getInitialURL").mockResolvedValue("kelvanti://register?code=12");
  sendUrlEvent?.({ url: "kelvanti://register?code=12" });
  const [launchLink, resumeLink] = await Promise.all([links.takeLaunchLink(), links.takeResumeLink()]);
  expect([launchLink, resumeLink]).toEqual(["kelvanti://register?code=12", null]);

  sendUrlEvent?.({ url: "kelvanti://cart" });
  expect(await links.takeResumeLink()).toBe("kelvanti://cart");
});

test("doesn't return the old launch link again after an update", async () => {
  const getInitialURL = jest.spyOn(Linking, "getInitialURL").mockResolvedValue("kelvanti://register?code=12");
  await links.saveFollowedLink();
  expect(await links.takeLaunchLink()).toBeNull();
  // Only the first call ignores the saved link. After that, the shopper has opened the same link again.
  expect(await links.takeLaunchLink()).toBe("kelvanti://register?code=12");

  await links.saveFollowedLink();
  getInitialURL.mockResolvedValue("kelvanti://cart");
  expect(await links.takeLaunchLink()).toBe("kelvanti://cart");
});
