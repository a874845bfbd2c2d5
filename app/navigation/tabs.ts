/*
 * Lists the application's tabs, each with the stack it belongs to, its label, an icon for either
 * state, and the function that opens it. The labels are read once, when this module is loaded, so
 * a later change of language wouldn't reach them.
 */
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { MainNavigator } from "../integrations/MainNavigator";
import { NavigationController } from "../routing/NavigationController";
import { type RouteName, Routes } from "../routing/Routes";
import { appImage } from "../theme/appImage";
import type { Drawing } from "../theme/Drawing";
import { getString } from "../theme/getString";

/**
 * `stack` and `open` are set independently, so a new entry must make sure that both lead to the
 * same place.
 */
export type Tab = { stack: RouteName; label: string; selectedIcon: Drawing; unselectedIcon: Drawing; open: () => void };

const { Icons } = appImage;

/** The shop opens on the first tab. */
export const tabs: readonly Tab[] = [
  {
    stack: Routes.HomeStack,
    label: getString("home"),
    selectedIcon: Icons.HomeSVG,
    unselectedIcon: Icons.HomeInactiveSVG,
    open: MainNavigator.openHomeStack,
  },
  {
    stack: Routes.CatalogStack,
    label: getString("category"),
    selectedIcon: Icons.CatalogSVG,
    unselectedIcon: Icons.CatalogInactiveSVG,
    open: MainNavigator.openCatalogStack,
  },
  {
    stack: Routes.BrandStack,
    label: getString("brands"),
    selectedIcon: Icons.TagSVG,
    unselectedIcon: Icons.TagInactiveSVG,
    open: MainNavigator.openBrandStack,
  },
  {
    stack: Routes.cartStack,
    label: getString("cart"),
    selectedIcon: Icons.CartActiveSVG,
    unselectedIcon: Icons.CartInactiveSVG,
    open: MainNavigator.openTabCartStack,
  },
  {
    stack: Routes.MoreStack,
    label: getString("userTab"),
    selectedIcon: Icons.ActiveUsersSVG,
    unselectedIcon: Icons.UsersSVG,
    // The sign-in state is read when the tab is opened, not when the list is built, so signing in
    // or out takes effect immediately.
    open() {
      MainNavigator.openMoreStack();
      // Guests always see the tab's first screen, where they can sign in.
      if (!CustomerHelper.isSignedIn()) NavigationController.navigate(Routes.More);
    },
  },
];
