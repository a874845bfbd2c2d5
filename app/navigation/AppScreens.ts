// biome-ignore-all lint/style/noExcessiveLinesPerFile: a table

// What each route shows, and the header above it. The first page ships with the shop, all others are fetched by need:
// `screen: lazily(() => import("…/CartScreen")).CartScreen`.

import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { HeaderHelper } from "../presentation/components/header/HeaderHelper";
import { defaultHeaderConfig } from "../presentation/components/header/headerConfig";
import { HomeScreen } from "../presentation/screens/home/HomeScreen";
import { type RouteName, type RouteParamList, Routes } from "../routing/Routes";
import type { ScreenProps, TabParams } from "../routing/routeParams";
import type { StringKey } from "../theme/appString";
import { getString } from "../theme/getString";
import { lazily } from "./lazily";
import { NothingHereScreen } from "./NothingHereScreen";

type AppScreen<Name extends RouteName> = {
  screen: () => ComponentType<ScreenProps<Name>>;
  /** What the page is about. With new parameters about something else it begins anew: nothing old stays behind. */
  about?: (params: RouteParamList[Name]) => string | number | undefined;
  /** The plain one with chevron and title, unless another is named. */
  header?: (tab: TabParams) => StackNavigationOptions;
  /** For a header that has no title of its own. */
  title?: StringKey;
};

const cartHeader = ({ isTabSelected }: TabParams) =>
  isTabSelected ? HeaderHelper.makeShoppingCartScreenHeaderWithoutBack() : HeaderHelper.makeShoppingCartScreenHeader();

const cancelHeader = () => HeaderHelper.makeCancelScreenHeader();
const closeHeader = () => HeaderHelper.makeCloseScreenHeader();
const filterHeader = () => HeaderHelper.makeFilterSreenHeader(getString("filterBy"));

const itemCard = (params: { itemCard: { entity_id: number } }) => params.itemCard.entity_id;

/** Tabs hold pages, and some names have none. */
type Pageless =
  | `${string}Stack`
  | "Start"
  | "BigSale"
  | "CMS"
  | "Wanita"
  | "Pria"
  | "Anak"
  | "ChangePassword"
  | "Notification"
  | "Message";

type Screens = { [Name in RouteName]?: AppScreen<Name> } & { [Name in Exclude<RouteName, Pageless>]: AppScreen<Name> };

export const AppScreens: Screens = {
  // First screens of the tabs
  [Routes.Home]: { screen: () => HomeScreen, header: HeaderHelper.makeMainScreenHeader, title: "home" },
  [Routes.Catalog]: {
    screen: lazily(() => import("../presentation/screens/catalog/CatalogScreen")).CatalogScreen,
    header: HeaderHelper.makeMainScreenHeader,
    title: "category",
  },
  [Routes.Brand]: {
    screen: lazily(() => import("../presentation/screens/brand/BrandScreen")).BrandScreen,
    header: HeaderHelper.makeMainScreenHeader,
    title: "brands",
  },
  [Routes.Cart]: {
    screen: lazily(() => import("../presentation/screens/cart/CartScreen")).CartScreen,
    header: cartHeader,
  },
  [Routes.More]: {
    screen: lazily(() => import("../presentation/screens/account/MoreContainerScreen")).MoreContainerScreen,
    header: HeaderHelper.makeCustomerScreenHeader,
    title: "userTab",
  },
  [Routes.CustomerInfo]: {
    screen: lazily(() => import("../presentation/screens/account/CustomerInfoScreen")).CustomerInfoScreen,
    header: HeaderHelper.makeCustomerScreenHeader,
    title: "userTab",
  },

  [Routes.Blank]: { screen: () => NothingHereScreen, title: "notFound" },

  // Promotions and news
  [Routes.NewsScreen]: {
    screen: lazily(() => import("../presentation/screens/news/NewsScreen")).NewsScreen,
    header: HeaderHelper.makeNewsScreenHeader,
  },
  [Routes.NewsDetailScreen]: {
    screen: lazily(() => import("../presentation/screens/news/NewsDetailScreen")).NewsDetailScreen,
    about: ({ itemNews }) => itemNews.url_key?.[1],
  },
  [Routes.Promo]: {
    screen: lazily(() => import("../presentation/screens/promotions/PromoScreen")).PromoScreen,
    header: HeaderHelper.makePromoHeader,
  },
  [Routes.PromoDetailScreen]: {
    screen: lazily(() => import("../presentation/screens/promotions/PromoDetailScreen")).PromoDetailScreen,
    about: ({ promoItem }) => promoItem.item.promo_id,
    header: HeaderHelper.makePromoHeader,
  },

  // Categories, products and search
  [Routes.HomeDrawer]: {
    screen: lazily(() => import("../presentation/screens/catalog/HomeDrawer")).HomeDrawer,
    header: HeaderHelper.makeHomeDrawerHeader,
  },
  [Routes.SubCategory]: {
    screen: lazily(() => import("../presentation/screens/catalog/CategoryListingScreen")).CategoryListingScreen,
    header: HeaderHelper.makeCategoryListingHeader,
  },
  [Routes.SubCategoryL4]: {
    screen: lazily(() => import("../presentation/screens/catalog/SubCategoryL4Screen")).SubCategoryL4Screen,
    header: HeaderHelper.makeCategoryListingHeader,
  },
  [Routes.ProductListing]: {
    screen: lazily(() => import("../presentation/screens/listing/ProductListingScreen")).ProductListingScreen,
    header: HeaderHelper.makeProductListingHeader,
  },
  [Routes.ProductDetail]: {
    screen: lazily(() => import("../presentation/screens/product/ProductDetailScreen")).ProductDetailScreen,
    header: HeaderHelper.makeProductDetail,
  },
  [Routes.ProductFullImage]: {
    screen: lazily(() => import("../presentation/screens/product/ProductFullImage")).ProductFullImage,
    header: HeaderHelper.makeProductListingHide,
    title: "pictures",
  },
  [Routes.ProductSizeGuide]: {
    screen: lazily(() => import("../presentation/screens/product/ProductSizeGuide")).ProductSizeGuide,
    header: HeaderHelper.makeProductSizeGuide,
    title: "sizeGuide",
  },
  [Routes.FullReviewProduct]: {
    screen: lazily(() => import("../presentation/screens/reviews/FullReviewProductScreen")).FullReviewProductScreen,
    about: ({ productId }) => productId,
    header: HeaderHelper.makeAuthenHeader,
    title: "ulasan",
  },
  [Routes.FilterGroup]: {
    screen: lazily(() => import("../presentation/screens/filter/FilterProductScreen")).FilterProductScreen,
    header: filterHeader,
  },
  [Routes.FilterLevelTwoScreen]: {
    screen: lazily(() => import("../presentation/screens/filter/FilterLevelTwoScreen")).FilterLevelTwoScreen,
    header: filterHeader,
  },
  [Routes.FilterLevelThreeScreen]: {
    screen: lazily(() => import("../presentation/screens/filter/FilterLevelThreeScreen")).FilterLevelThreeScreen,
    header: filterHeader,
  },
  [Routes.SearchGlobal]: {
    screen: lazily(() => import("../presentation/screens/search/SearchGlobalScreen")).SearchGlobalScreen,
    header: HeaderHelper.makeSearchGlobal,
  },
  [Routes.SearchKlevu]: {
    screen: lazily(() => import("../presentation/screens/search/SearchKlevuScreen")).SearchKlevuScreen,
    header: HeaderHelper.makeSearchGlobal,
  },
  [Routes.SearchKlevuResult]: {
    screen: lazily(() => import("../presentation/screens/search/SearchResult")).SearchResult,
    header: HeaderHelper.makeSearchResult,
  },
  [Routes.Wishlist]: {
    screen: lazily(() => import("../presentation/screens/wishlist/WishlistScreen")).WishlistScreen,
    header: HeaderHelper.makeWishlistScreenHeader,
  },

  // Checkout and payment
  [Routes.MidCheckout]: {
    screen: lazily(() => import("../presentation/screens/checkout/MidCheckoutScreen")).MidCheckoutScreen,
    header: HeaderHelper.makeCheckoutScreenHeader,
  },
  [Routes.Checkout]: {
    screen: lazily(() => import("../presentation/screens/checkout/CheckoutScreen")).CheckoutScreen,
    header: HeaderHelper.makeCheckoutScreenHeader,
  },
  [Routes.CheckoutWeb]: {
    screen: lazily(() => import("../presentation/screens/checkout/CheckoutWebScreen")).CheckoutWebScreen,
    about: ({ orderId }) => orderId,
    header: closeHeader,
  },
  [Routes.CheckoutFinal]: {
    screen: lazily(() => import("../presentation/screens/checkout/final/CheckoutFinalScreen")).CheckoutFinalScreen,
    about: ({ orderId }) => orderId,
    header: closeHeader,
  },
  [Routes.SelectBankTransfer]: {
    screen: lazily(() => import("../presentation/screens/payment-accounts/SelectBankTransfer")).SelectBankTransfer,
    title: "more",
  },
  [Routes.PaymentConfirmation]: {
    screen: lazily(() => import("../presentation/screens/payment-accounts/PaymentConfirmationScreen"))
      .PaymentConfirmationScreen,
    about: itemCard,
    header: HeaderHelper.makeOrderDetail,
    title: "konfirmasiPembayaran",
  },
  [Routes.ActiveGopay]: {
    screen: lazily(() => import("../presentation/screens/payment-accounts/ActiveGopay")).ActiveGopay,
    title: "activateGoPay",
  },
  [Routes.ActiveOvo]: {
    screen: lazily(() => import("../presentation/screens/payment-accounts/ActiveOvo")).ActiveOvo,
    title: "activateOvo",
  },
  [Routes.ListCreditCard]: {
    screen: lazily(() => import("../presentation/screens/payment-accounts/ListCreditCard")).ListCreditCard,
    header: HeaderHelper.makeListCreditCardScreenHeader,
  },
  [Routes.PaymentAccount]: {
    screen: lazily(() => import("../presentation/screens/payment-accounts/PaymentAccountScreen")).PaymentAccountScreen,
    header: () => HeaderHelper.makeBasicHeader(getString("paymentAccount").toUpperCase()),
  },
  [Routes.PayAccountDetail]: {
    screen: lazily(() => import("../presentation/screens/payment-accounts/PayAccountDetailScreen"))
      .PayAccountDetailScreen,
    about: ({ walletOption, cardItem }) => walletOption?.name ?? cardItem?.entity_id,
    header: () => HeaderHelper.makeBasicHeader(getString("paymentAccount")),
  },

  // Signing in
  [Routes.Authen]: {
    screen: lazily(() => import("../presentation/screens/signin/AuthenticationScreen")).AuthenticationScreen,
    header: cancelHeader,
  },
  [Routes.ForgotPassword]: {
    screen: lazily(() => import("../presentation/screens/signin/ForgotPasswordScreen")).ForgotPasswordScreen,
    header: HeaderHelper.makeForgotPasswordHeader,
  },
  [Routes.VerifyOTP]: {
    screen: lazily(() => import("../presentation/screens/signin/VerifyOTPScreen")).VerifyOTPScreen,
    about: ({ typeVerify, phoneNumber }) => typeVerify + phoneNumber,
    header: HeaderHelper.makeAuthenHeader,
    title: "verifyOTP",
  },
  [Routes.ResetPassword]: {
    screen: lazily(() => import("../presentation/screens/signin/ResetPasswordScreen")).ResetPasswordScreen,
    title: "resetPassword",
  },
  [Routes.RegisterSocialProfile]: {
    screen: lazily(() => import("../presentation/screens/signin/RegisterSocialScreen")).RegisterSocialScreen,
    title: "register",
  },

  // Orders, returns and refunds
  [Routes.TrackOrders]: {
    screen: lazily(() => import("../presentation/screens/orders/TrackOrdersScreen")).TrackOrdersScreen,
    about: (params) => params?.email,
    title: "searchOrderId",
  },
  [Routes.OrderListing]: {
    screen: lazily(() => import("../presentation/screens/orders/OrderListingScreen")).OrderListingScreen,
    header: HeaderHelper.makeOrderListing,
    title: "myOrder",
  },
  [Routes.OrderDetail]: {
    screen: lazily(() => import("../presentation/screens/orders/OrderDetailScreen")).OrderDetailScreen,
    about: ({ orderId, order }) => orderId ?? order?.entity_id,
    header: HeaderHelper.makeOrderDetail,
    title: "titleOrderDetail",
  },
  [Routes.StatusOrder]: {
    screen: lazily(() => import("../presentation/screens/orders/StatusOrderScreen")).StatusOrderScreen,
    about: itemCard,
    header: HeaderHelper.makeOrderDetail,
    title: "lacak",
  },
  [Routes.ShipmentStatus]: {
    screen: lazily(() => import("../presentation/screens/orders/ShipmentStatusScreen")).ShipmentStatusScreen,
    about: itemCard,
    header: HeaderHelper.makeOrderDetail,
    title: "searchOrderId",
  },
  [Routes.ReviewProduct]: {
    screen: lazily(() => import("../presentation/screens/reviews/ReviewProductScreen")).ReviewProductScreen,
    about: ({ product }) => product.item_id,
    header: HeaderHelper.makeOrderDetail,
    title: "ulasan",
  },
  [Routes.ReturnOrderListing]: {
    screen: lazily(() => import("../presentation/screens/returns/ReturnOrderListingScreen")).ReturnOrderListingScreen,
    header: HeaderHelper.makeOrderHistory,
    title: "productReturns",
  },
  [Routes.ReturnOrderDetail]: {
    screen: lazily(() => import("../presentation/screens/returns/ReturnOrderDetailScreen")).ReturnOrderDetailScreen,
    about: itemCard,
    header: HeaderHelper.makeOrderDetail,
    title: "returnDetail",
  },
  [Routes.OrderListingRefund]: {
    screen: lazily(() => import("../presentation/screens/returns/OrderListingRefundScreen")).OrderListingRefundScreen,
    header: HeaderHelper.makeOrderDetail,
    title: "returnRefund",
  },
  [Routes.OrderDetailRefund]: {
    screen: lazily(() => import("../presentation/screens/returns/OrderDetailRefundScreen")).OrderDetailRefundScreen,
    about: itemCard,
    header: HeaderHelper.makeOrderDetail,
    title: "orderDetailRefunds",
  },
  [Routes.OrderRefundDetail]: {
    screen: lazily(() => import("../presentation/screens/returns/OrderRefundDetailScreen")).OrderRefundDetailScreen,
    about: itemCard,
    header: HeaderHelper.makeOrderDetail,
    title: "orderDetail",
  },
  [Routes.RefundProduct]: {
    screen: lazily(() => import("../presentation/screens/returns/RefundProductScreen")).RefundProductScreen,
    about: itemCard,
    header: HeaderHelper.makeOrderDetail,
    title: "askReturn",
  },
  [Routes.ConfirmRefundProduct]: {
    screen: lazily(() => import("../presentation/screens/returns/ConfirmRefundProductScreen"))
      .ConfirmRefundProductScreen,
    about: itemCard,
    header: HeaderHelper.makeOrderDetail,
    title: "askReturn",
  },

  // Account and information
  [Routes.UpdateProfile]: {
    screen: lazily(() => import("../presentation/screens/account/UpdateProfileScreen")).UpdateProfileScreen,
    header: HeaderHelper.makeAuthenHeader,
    title: "profile",
  },
  [Routes.AddressBook]: {
    screen: lazily(() => import("../presentation/screens/address/AddressBookListingScreen")).AddressBookListingScreen,
    header: HeaderHelper.makeAddressBookHeader,
  },
  [Routes.AddNewAddress]: {
    screen: lazily(() => import("../presentation/screens/address/AddNewAddressScreen")).AddNewAddressScreen,
    about: (params) => JSON.stringify(params?.addressToEdit),
    header: HeaderHelper.makeAddNewAddresskHeader,
  },
  [Routes.Benefit]: {
    screen: lazily(() => import("../presentation/screens/membership/BenefitScreen")).BenefitScreen,
    title: "benefit",
  },
  [Routes.HistoryPoint]: {
    screen: lazily(() => import("../presentation/screens/membership/HistoryPointScreen")).HistoryPointScreen,
    title: "historyOfpoints",
  },
  [Routes.CardBenefitScreen]: {
    screen: lazily(() => import("../presentation/screens/membership/CardBenefitScreen")).CardBenefitScreen,
    title: "cardBenefit",
  },
  [Routes.ExchangeSuccess]: {
    screen: lazily(() => import("../presentation/screens/membership/ExchangeSuccessScreen")).ExchangeSuccessScreen,
    about: ({ transactionId }) => transactionId,
    header: HeaderHelper.makeProductSizeGuide,
    title: "exchangePoint",
  },
  [Routes.NotificationScreen]: {
    screen: lazily(() => import("../presentation/screens/notifications/NotificationScreen")).NotificationScreen,
    header: HeaderHelper.makeBaseHeader,
    title: "notification",
  },
  [Routes.Location]: {
    screen: lazily(() => import("../presentation/screens/stores/LocationScreen")).LocationScreen,
    header: HeaderHelper.makeLocationScreenHeader,
  },
  [Routes.DetailMap]: {
    screen: lazily(() => import("../presentation/screens/stores/DetailMapScreen")).DetailMapScreen,
    about: ({ name }) => name,
    header: HeaderHelper.makeDetailMapScreenHeader,
  },
  [Routes.TermAndCondition]: {
    screen: lazily(() => import("../presentation/screens/information/TermAndConditionScreen")).TermAndConditionScreen,
    title: "termsAndConditions",
  },
  [Routes.TermConditionDetail]: {
    screen: lazily(() => import("../presentation/screens/information/TermConditionDetailScreen"))
      .TermConditionDetailScreen,
    title: "termsAndConditions",
  },
  [Routes.PrivacyPolicy]: {
    screen: lazily(() => import("../presentation/screens/information/PrivacyPolicyScreen")).PrivacyPolicyScreen,
    title: "privacyPolicy",
  },
  [Routes.Web]: {
    screen: lazily(() => import("../presentation/screens/web/WebScreen")).WebScreen,
    about: ({ url, html }) => url ?? html,
  },
};

/** A route's header, with the route's own title where the header leaves that open. */
export function headerOf(
  { header, title }: Pick<AppScreen<RouteName>, "header" | "title">,
  tab: TabParams = {},
): StackNavigationOptions {
  const options = header?.(tab) ?? defaultHeaderConfig;
  return { ...options, title: options.title ?? (title ? getString(title).toUpperCase() : "") };
}

/** What the open page of a route is about. */
export function subjectOf(name: RouteName, params: unknown): string {
  const about = AppScreens[name]?.about as ((params: unknown) => string | number | undefined) | undefined;
  return String(about?.(params));
}
