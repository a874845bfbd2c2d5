import { Linking } from "react-native";
import { links } from "./links";

test("a shop that was left with Back and is opened by another link follows that one", async () => {
  const launch = jest.spyOn(Linking, "getInitialURL").mockResolvedValue("kelvanti://promo");
  await links.takeLaunchLink();
  launch.mockResolvedValue("kelvanti://cart");
  expect(await links.takeLaunchLink()).toBe("kelvanti://cart");
  expect(await links.takeReturnLink()).toBeNull();
});
