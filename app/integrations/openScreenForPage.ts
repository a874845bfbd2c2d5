import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { isWebsitePage } from "./linkRoutes";
import { openAfterSignIn } from "./orderLinks";
import { PushHelper } from "./PushHelper";
import { isShopHost, parseUrl, stripShopUrl } from "./shopUrl";

/**
 * Replaces the website by the application's own screen for this page, such as the sign-in after a new password was
 * saved. Returns false if there is no such screen.
 */
export function openScreenForPage(url: string): boolean {
  const host = parseUrl(url)?.host;
  const path = host && isShopHost(host) ? stripShopUrl(url) : "";
  // The website's front page shows the outcome of some links, for example that the newsletter was cancelled.
  if (!path || isWebsitePage(path)) return false;
  NavigationController.closeRoute(Routes.Web);
  // The website has a session of its own, so it also asks members to sign in. `handDeepLink` would sign them out.
  if (path.startsWith("customer/account/login")) void openAfterSignIn(openAccount);
  else void PushHelper.handDeepLink(path);
  return true;
}

const openAccount = () => NavigationController.navigate(Routes.CustomerInfo);
