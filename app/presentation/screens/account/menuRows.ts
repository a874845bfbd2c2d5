/*
 * Defines menu rows as plain data: a title, an icon and an action. The titles are read once, when
 * the module is loaded, whereas `open` does its work only when it is called. Most rows navigate to
 * a screen, and the help center opens a chat instead.
 */
import { settings } from "../../../config/settings";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";

export type MenuRow = { title: string; icon: Drawing; open: () => void };

/**
 * `navigate` is called without its object here, so it must not depend on `this`.
 */
const { navigate } = NavigationController;
const { Icons } = appImage;

const trackOrderRow: MenuRow = {
  title: getString("searchOrderId"),
  icon: Icons.GuestOrderSVG,
  open: () => navigate(Routes.TrackOrders),
};

export const accountRows: MenuRow[] = [
  {
    title: getString("addressBook"),
    icon: Icons.BookSVG,
    open: () => navigate(Routes.AddressBook, { strTitle: getString("addressBook") }),
  },
  { title: getString("manageAccountPayment"), icon: Icons.CreditCardSVG, open: () => navigate(Routes.PaymentAccount) },
  { title: getString("productReturns"), icon: Icons.CancelOrderSVG, open: () => navigate(Routes.ReturnOrderListing) },
  { title: getString("returnRefund"), icon: Icons.ReturnRefundSVG, open: () => navigate(Routes.OrderListingRefund) },
];

export const aboutRows: MenuRow[] = [
  {
    title: getString("company"),
    icon: Icons.CorpSiteSVG,
    // `websiteUrl` must not end with a slash, or the address would contain two in a row.
    open: () => navigate(Routes.Web, { url: `${settings.websiteUrl}/corporate/` }),
  },
  {
    title: getString("aboutTermsCondition"),
    icon: Icons.ClipboardTextSVG,
    open: () => navigate(Routes.TermAndCondition),
  },
  { title: getString("privacyPolicy"), icon: Icons.ArticleSVG, open: () => navigate(Routes.PrivacyPolicy) },
  { title: getString("helpCenter"), icon: Icons.HelpCenterSVG, open: () => YMChatGateway.showFreshchat() },
];

/**
 * Reuses the row objects of `aboutRows`, so a change there shows up in both lists. This must stay
 * below the two constants that it reads.
 */
export const guestRows: MenuRow[] = [trackOrderRow, ...aboutRows];
