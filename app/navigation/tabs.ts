import { CustomerHelper } from "../domain/member/CustomerHelper";
import { MainNavigator } from "../integrations/MainNavigator";
import { NavigationController } from "../routing/NavigationController";
import { type RouteName, Routes } from "../routing/Routes";
import { appImage } from "../theme/appImage";
import type { Drawing } from "../theme/Drawing";
import { getString } from "../theme/getString";

export type Tab = { stack: RouteName; label: string; selected: Drawing; unselected: Drawing; open: () => void };

const { Icons } = appImage;

/** In the order of the tab bar. The shop opens on the first. */
export const tabs: readonly Tab[] = [
  {
    stack: Routes.HomeStack,
    label: getString("home"),
    selected: Icons.HomeSVG,
    unselected: Icons.HomeInactiveSVG,
    open: MainNavigator.openHomeStack,
  },
  {
    stack: Routes.CatalogStack,
    label: getString("category"),
    selected: Icons.CatalogSVG,
    unselected: Icons.CatalogInactiveSVG,
    open: MainNavigator.openCatalogStack,
  },
  {
    stack: Routes.BrandStack,
    label: getString("brands"),
    selected: Icons.TagSVG,
    unselected: Icons.TagInactiveSVG,
    open: MainNavigator.openBrandStack,
  },
  {
    stack: Routes.cartStack,
    label: getString("cart"),
    selected: Icons.CartActiveSVG,
    unselected: Icons.CartInactiveSVG,
    open: MainNavigator.openTabCartStack,
  },
  {
    stack: Routes.MoreStack,
    label: getString("userTab"),
    selected: Icons.ActiveUsersSVG,
    unselected: Icons.UsersSVG,
    open() {
      MainNavigator.openMoreStack();
      if (!CustomerHelper.isSignedIn()) NavigationController.navigate(Routes.More);
    },
  },
];
