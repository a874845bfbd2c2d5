import { type RouteName, Routes } from "../routing/Routes";
import { isTabBarVisible } from "./isTabBarVisible";

test.each<[string, RouteName, RouteName[], boolean]>([
  ["a tab that was just opened", Routes.HomeStack, [], true],
  ["a tab's first screen", Routes.cartStack, [Routes.Cart], true],
  ["a product above it", Routes.HomeStack, [Routes.Home, Routes.ProductDetail], false],
  ["the sign-in form", Routes.MoreStack, [Routes.More, Routes.Authen], false],
])("%s", (_name, tab, open, expected) => {
  const state = open.length > 0 ? { routes: open.map((name) => ({ name })) } : undefined;
  expect(isTabBarVisible({ routes: [{ name: tab, state }] })).toBe(expected);
});
