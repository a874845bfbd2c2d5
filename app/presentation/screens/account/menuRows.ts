// Where the rows of the account's menus lead.

import { Routes } from "../../../config/Routes";
import { settings } from "../../../config/settings";
import { NavigationController } from "../../../gateway/NavigationController";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";

export type MenuRow = { title: string; icon: Drawing; open: () => void };

const { navigate } = NavigationController;
const { Icons } = appImage;

const trackOrder: MenuRow = {
  title: "Lacak Pesanan",
  icon: Icons.GuestOrderSVG,
  open: () => navigate(Routes.TrackOrders),
};

export const accountRows: MenuRow[] = [
  {
    title: "Daftar Alamat",
    icon: Icons.BookSVG,
    open: () => navigate(Routes.AddressBook, { strTitle: "Daftar Alamat" }),
  },
  { title: "Atur Pembayaran", icon: Icons.CreditCardSVG, open: () => navigate(Routes.PaymentAccount) },
  { title: "Pengembalian Produk", icon: Icons.CancelOrderSVG, open: () => navigate(Routes.ReturnOrderListing) },
  { title: "Pengembalian Dana", icon: Icons.ReturnRefundSVG, open: () => navigate(Routes.OrderListingRefund) },
];

export const aboutRows: MenuRow[] = [
  {
    title: "Kelvanti Corporate",
    icon: Icons.CorpSiteSVG,
    open: () => navigate(Routes.Web, { url: `${settings.webAddress}/corporate/` }),
  },
  { title: "Syarat dan Ketentuan", icon: Icons.ClipboardTextSVG, open: () => navigate(Routes.TermAndCondition) },
  { title: "Kebijakan Privasi", icon: Icons.ArticleSVG, open: () => navigate(Routes.PrivacyPolicy) },
  { title: "Pusat Bantuan", icon: Icons.HelpCenterSVG, open: () => YMChatGateway.showFreshchat() },
];

export const guestRows: MenuRow[] = [trackOrder, ...aboutRows];
