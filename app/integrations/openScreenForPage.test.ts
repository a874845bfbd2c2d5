import { CustomerHelper } from "../domain/member/CustomerHelper";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { openScreenForPage } from "./openScreenForPage";

const shop = "http://localhost:8080";

test.each([
  ["the promotions", `${shop}/promo`, Routes.Promo],
  ["the sign-in", `${shop}/customer/account/login/`, Routes.Authen],
  ["the sign-in, although the member is signed in", `${shop}/customer/account/login/`, Routes.CustomerInfo],
  ["the front page, which shows the outcome of some links", `${shop}/`, undefined],
  ["a page that only the website has", `${shop}/customer/account/createpassword/`, undefined],
  ["a page of another site", `https://kurir.example/?back=${shop}/promo`, undefined],
])("finds the application's screen for %s", async (_name, url, route) => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  CustomerHelper.setSignedIn(route === Routes.CustomerInfo);
  expect(openScreenForPage(url)).toBe(route !== undefined);
  await new Promise(setImmediate);
  expect(navigate.mock.lastCall?.[0]).toBe(route);
  expect(CustomerHelper.isSignedIn()).toBe(route === Routes.CustomerInfo);
});
