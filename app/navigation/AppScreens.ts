// What each route shows, and the header above it. The first page ships with the shop, all others are fetched by need.

import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { type RouteName, Routes } from "../config/Routes";
import { HeaderHelper } from "../presentation/components/header/HeaderHelper";
import { defaultHeaderConfig } from "../presentation/components/header/headerConfig";
import { HomeScreen } from "../presentation/screens/home/HomeScreen";
import type { StringKey } from "../theme/appString";
import { getString } from "../theme/getString";
import { LaterScreen } from "./LaterScreen";
import { lazily } from "./lazily";

const { BrandScreen } = lazily(() => import("../presentation/screens/brand/BrandScreen"));
const { CartScreen } = lazily(() => import("../presentation/screens/cart/CartScreen"));
const { CatalogScreen } = lazily(() => import("../presentation/screens/catalog/CatalogScreen"));
const { CategoryListingScreen } = lazily(() => import("../presentation/screens/catalog/CategoryListingScreen"));
const { SubCategoryL4Screen } = lazily(() => import("../presentation/screens/catalog/SubCategoryL4Screen"));
const { ProductListingScreen } = lazily(() => import("../presentation/screens/listing/ProductListingScreen"));
const { ProductDetailScreen } = lazily(() => import("../presentation/screens/product/ProductDetailScreen"));
const { ProductFullImage } = lazily(() => import("../presentation/screens/product/ProductFullImage"));
const { ProductSizeGuide } = lazily(() => import("../presentation/screens/product/ProductSizeGuide"));
const { SearchGlobalScreen } = lazily(() => import("../presentation/screens/search/SearchGlobalScreen"));
const { SearchKlevuScreen } = lazily(() => import("../presentation/screens/search/SearchKlevuScreen"));
const { SearchResult } = lazily(() => import("../presentation/screens/search/SearchResult"));
const { AuthenticationScreen } = lazily(() => import("../presentation/screens/signin/AuthenticationScreen"));
const { ForgotPasswordScreen } = lazily(() => import("../presentation/screens/signin/ForgotPasswordScreen"));
const { RegisterSocialScreen } = lazily(() => import("../presentation/screens/signin/RegisterSocialScreen"));
const { ResetPasswordScreen } = lazily(() => import("../presentation/screens/signin/ResetPasswordScreen"));
const { VerifyOTPScreen } = lazily(() => import("../presentation/screens/signin/VerifyOTPScreen"));
const { WebScreen } = lazily(() => import("../presentation/screens/web/WebScreen"));

export type TabParams = {
  /** Set when the tab was opened by its own button, which leaves nothing to go back to. */
  isTabSelected?: boolean;
};

type AppScreen = {
  screen: () => ComponentType<never> | ComponentType;
  /** The plain one with chevron and title, unless another is named. */
  header?: (tab: TabParams) => StackNavigationOptions;
  /** For a header that has no title of its own. */
  title?: StringKey;
};

const cartHeader = ({ isTabSelected }: TabParams) =>
  isTabSelected ? HeaderHelper.makeShoppingCartScreenHeaderWithoutBack() : HeaderHelper.makeShoppingCartScreenHeader();

const cancelHeader = () => HeaderHelper.makeCancelScreenHeader();
const closeHeader = () => HeaderHelper.makeCloseScreenHeader();
const filterHeader = () => HeaderHelper.makeFilterSreenHeader("FILTER BERDASARKAN");

const later = () => LaterScreen;

export const AppScreens: Partial<Record<RouteName, AppScreen>> = {
  // First screens of the tabs
  [Routes.Home]: { screen: () => HomeScreen, header: HeaderHelper.makeMainScreenHeader },
  [Routes.Catalog]: { screen: CatalogScreen, header: HeaderHelper.makeMainScreenHeader },
  [Routes.Brand]: { screen: BrandScreen, header: HeaderHelper.makeMainScreenHeader },
  [Routes.Cart]: { screen: CartScreen, header: cartHeader },
  [Routes.More]: { screen: later, header: HeaderHelper.makeCustomerScreenHeader },
  [Routes.CustomerInfo]: { screen: later, header: HeaderHelper.makeCustomerScreenHeader },

  // Promotions and news
  [Routes.NewsScreen]: { screen: later, header: HeaderHelper.makeNewsScreenHeader },
  [Routes.NewsDetailScreen]: { screen: later },
  [Routes.Promo]: { screen: later, header: HeaderHelper.makePromoHeader },
  [Routes.PromoDetailScreen]: { screen: later, header: HeaderHelper.makePromoHeader },

  // Categories, products and search
  [Routes.HomeDrawer]: { screen: later, header: HeaderHelper.makeHomeDrawerHeader },
  [Routes.SubCategory]: { screen: CategoryListingScreen, header: HeaderHelper.makeCategoryListingHeader },
  [Routes.SubCategoryL4]: { screen: SubCategoryL4Screen, header: HeaderHelper.makeCategoryListingHeader },
  [Routes.ProductListing]: { screen: ProductListingScreen, header: HeaderHelper.makeProductListingHeader },
  [Routes.ProductDetail]: { screen: ProductDetailScreen, header: HeaderHelper.makeProductDetail },
  [Routes.ProductFullImage]: { screen: ProductFullImage, header: HeaderHelper.makeProductListingHide },
  [Routes.ProductSizeGuide]: {
    screen: ProductSizeGuide,
    header: HeaderHelper.makeProductSizeGuide,
    title: "sizeGuide",
  },
  [Routes.FullReviewProduct]: { screen: later, header: HeaderHelper.makeAuthenHeader },
  // Its own page will stand without a header; the empty one needs a way back.
  [Routes.FilterGroup]: { screen: later, header: () => HeaderHelper.makeBasicHeader("Filter Berdasarkan") },
  [Routes.FilterLevelTwoScreen]: { screen: later, header: filterHeader },
  [Routes.FilterLevelThreeScreen]: { screen: later, header: filterHeader },
  [Routes.SearchGlobal]: { screen: SearchGlobalScreen, header: HeaderHelper.makeSearchGlobal },
  [Routes.SearchKlevu]: { screen: SearchKlevuScreen, header: HeaderHelper.makeSearchGlobal },
  [Routes.SearchKlevuResult]: { screen: SearchResult, header: HeaderHelper.makeSearchResult },
  [Routes.Wishlist]: { screen: later, header: HeaderHelper.makeWishlistScreenHeader },

  // Checkout and payment
  [Routes.MidCheckout]: { screen: later, header: HeaderHelper.makeCheckoutScreenHeader },
  [Routes.Checkout]: { screen: later, header: HeaderHelper.makeCheckoutScreenHeader },
  [Routes.CheckoutWeb]: { screen: later, header: closeHeader },
  [Routes.CheckoutFinal]: { screen: later, header: closeHeader },
  [Routes.SelectBankTransfer]: { screen: later, title: "more" },
  [Routes.PaymentConfirmation]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "konfirmasiPembayaran" },
  [Routes.ActiveGopay]: { screen: later, title: "activateGoPay" },
  [Routes.ActiveOvo]: { screen: later, title: "activateOvo" },
  [Routes.ListCreditCard]: { screen: later, header: HeaderHelper.makeListCreditCardScreenHeader },
  [Routes.PaymentAccount]: {
    screen: later,
    header: () => HeaderHelper.makeBasicHeader(getString("paymentAccount").toUpperCase()),
  },
  [Routes.PayAccountDetail]: { screen: later, header: () => HeaderHelper.makeBasicHeader(getString("paymentAccount")) },

  // Signing in
  [Routes.Authen]: { screen: AuthenticationScreen, header: cancelHeader },
  [Routes.ForgotPassword]: { screen: ForgotPasswordScreen, header: HeaderHelper.makeForgotPasswordHeader },
  [Routes.VerifyOTP]: { screen: VerifyOTPScreen, header: HeaderHelper.makeAuthenHeader, title: "verifyOTP" },
  [Routes.ResetPassword]: { screen: ResetPasswordScreen, title: "resetPassword" },
  [Routes.RegisterSocialProfile]: { screen: RegisterSocialScreen, title: "register" },

  // Orders, returns and refunds
  [Routes.TrackOrders]: { screen: later, title: "searchOrderId" },
  [Routes.OrderListing]: { screen: later, header: HeaderHelper.makeOrderListing, title: "myOrder" },
  [Routes.OrderDetail]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "titleOrderDetail" },
  [Routes.StatusOrder]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "lacak" },
  [Routes.ShipmentStatus]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "searchOrderId" },
  [Routes.ReviewProduct]: { screen: later, header: HeaderHelper.makeOrderDetail },
  [Routes.ReturnOrderListing]: { screen: later, header: HeaderHelper.makeOrderHistory, title: "productReturns" },
  [Routes.ReturnOrderDetail]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "productReturns" },
  [Routes.OrderListingRefund]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "returnRefund" },
  [Routes.OrderDetailRefund]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "orderDetailRefunds" },
  [Routes.OrderRefundDetail]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "orderDetailRefunds" },
  [Routes.RefundProduct]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "returnRefund" },
  [Routes.ConfirmRefundProduct]: { screen: later, header: HeaderHelper.makeOrderDetail, title: "returnRefund" },

  // Account and information
  [Routes.UpdateProfile]: { screen: later, header: HeaderHelper.makeAuthenHeader, title: "profile" },
  [Routes.AddressBook]: { screen: later, header: HeaderHelper.makeAddressBookHeader },
  [Routes.AddNewAddress]: { screen: later, header: HeaderHelper.makeAddNewAddresskHeader },
  [Routes.Benefit]: { screen: later, title: "benefit" },
  [Routes.HistoryPoint]: { screen: later, title: "historyOfpoints" },
  [Routes.CardBenefitScreen]: { screen: later, title: "cardBenefit" },
  [Routes.ExchangeSuccess]: { screen: later, header: cancelHeader },
  [Routes.NotificationScreen]: { screen: later, header: HeaderHelper.makeBaseHeader, title: "notification" },
  [Routes.Location]: { screen: later, header: HeaderHelper.makeLocationScreenHeader },
  [Routes.DetailMap]: { screen: later, header: HeaderHelper.makeDetailMapScreenHeader },
  [Routes.TermAndCondition]: { screen: later, title: "termsAndConditions" },
  [Routes.TermConditionDetail]: { screen: later, title: "termsAndConditions" },
  [Routes.PrivacyPolicy]: { screen: later, title: "privacyPolicy" },
  [Routes.Web]: { screen: WebScreen },
};

/** A route's header, with the route's own title where the header leaves that open. */
export function headerOf({ header, title }: AppScreen, tab: TabParams = {}): StackNavigationOptions {
  const options = header?.(tab) ?? defaultHeaderConfig;
  return { ...options, title: options.title ?? (title ? getString(title).toUpperCase() : "") };
}
