import { type RouteName, Routes } from "../routing/Routes";
import { isTabBarVisible } from "./isTabBarVisible";

test.each<[string, RouteName, RouteName[], boolean]>([
  ["shows the tab bar in a tab that was just opened", Routes.HomeStack, [], true],
  ["shows the tab bar on the first screen of a tab", Routes.cartStack, [Routes.Cart], true],
  ["hides the tab bar on a product screen", Routes.HomeStack, [Routes.Home, Routes.ProductDetail], false],
  ["hides the tab bar on the sign-in screen", Routes.MoreStack, [Routes.More, Routes.Authen], false],
])("%s", (_name, tab, open, expected) => {
  const state = open.length > 0 ? { routes: open.map((name) => ({ name })) } : undefined;
  expect(isTabBarVisible({ routes: [{ name: tab, state }] })).toBe(expected);
});
