import { Linking } from "react-native";
import { links } from "./links";

test("a shop that was left with Back and is opened by another link follows that one", async () => {
  const launch = jest.spyOn(Linking, "getInitialURL").mockResolvedValue("kelvanti://promo");
  await links.takeLaunchLink();
  launch.mockResolvedValue("kelvanti://cart");
  expect(await links.takeLaunchLink()).toBe("kelvanti://cart");
  expect(await links.takeResumeLink()).toBeNull();
});

test("a link counts once, though Android tells of it twice when it builds the shop anew", async () => {
  const [, tell] = jest.mocked(Linking.addEventListener).mock.calls[0] ?? [];
  jest.spyOn(Linking, "getInitialURL").mockResolvedValue("kelvanti://register?code=12");
  tell?.({ url: "kelvanti://register?code=12" });
  const [launch, back] = await Promise.all([links.takeLaunchLink(), links.takeResumeLink()]);
  expect([launch, back]).toEqual(["kelvanti://register?code=12", null]);

  tell?.({ url: "kelvanti://cart" });
  expect(await links.takeResumeLink()).toBe("kelvanti://cart");
});

test("an update, which starts the scripts anew, doesn't follow the old link again", async () => {
  const launch = jest.spyOn(Linking, "getInitialURL").mockResolvedValue("kelvanti://register?code=12");
  await links.saveFollowedLink();
  expect(await links.takeLaunchLink()).toBeNull();
  // From then on it is a new one.
  expect(await links.takeLaunchLink()).toBe("kelvanti://register?code=12");

  await links.saveFollowedLink();
  launch.mockResolvedValue("kelvanti://cart");
  expect(await links.takeLaunchLink()).toBe("kelvanti://cart");
});
