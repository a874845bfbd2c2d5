// biome-ignore-all lint/style/noExcessiveLinesPerFile: a table

import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { FailedLinkView } from "../presentation/components/feedback/FailedLinkView";
import { NotFoundView } from "../presentation/components/feedback/NotFoundView";
import { HeaderHelper } from "../presentation/components/header/HeaderHelper";
import { defaultHeaderConfig } from "../presentation/components/header/headerConfig";
import { HomeScreen } from "../presentation/screens/home/HomeScreen";
import { type RouteName, type RouteParamList, Routes } from "../routing/Routes";
import type { ScreenProps, TabParams } from "../routing/routeParams";
import type { StringKey } from "../theme/appString";
import { getString } from "../theme/getString";
import { createLazyScreen } from "./lazyScreens";

type AppScreen<Name extends RouteName> = {
  screen: ComponentType<ScreenProps<Name>>;
  /** Identifies what the screen shows. If new parameters change the key, the screen starts with a fresh state. */
  getResetKey?: (params: RouteParamList[Name]) => string | number | undefined;
  /** If this is missing, the header has a back button and the title. */
  header?: (tab: TabParams) => StackNavigationOptions;
  title?: StringKey;
};

const createCartHeader = ({ isTabSelected }: TabParams) =>
  isTabSelected ? HeaderHelper.makeShoppingCartScreenHeaderWithoutBack() : HeaderHelper.makeShoppingCartScreenHeader();

const createCancelHeader = () => HeaderHelper.makeCancelScreenHeader();
const createCloseHeader = () => HeaderHelper.makeCloseScreenHeader();
const createFilterHeader = () => HeaderHelper.makeFilterSreenHeader(getString("filterBy"));

/** Despite its name, `itemCard` is the order, return request or refund that a screen shows. */
const getShownRecordId = (params: { itemCard: { entity_id: number } }) => params.itemCard.entity_id;

type RouteWithoutScreen =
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

type Screens = { [Name in RouteName]?: AppScreen<Name> } & {
  [Name in Exclude<RouteName, RouteWithoutScreen>]: AppScreen<Name>;
};

export const AppScreens: Screens = {
  [Routes.Home]: { screen: HomeScreen, header: HeaderHelper.makeMainScreenHeader, title: "home" },
  [Routes.Catalog]: {
    screen: createLazyScreen(async () => (await import("../presentation/screens/catalog/CatalogScreen")).CatalogScreen),
    header: HeaderHelper.makeMainScreenHeader,
    title: "category",
  },
  [Routes.Brand]: {
    screen: createLazyScreen(async () => (await import("../presentation/screens/brand/BrandScreen")).BrandScreen),
    header: HeaderHelper.makeMainScreenHeader,
    title: "brands",
  },
  [Routes.Cart]: {
    screen: createLazyScreen(async () => (await import("../presentation/screens/cart/CartScreen")).CartScreen),
    header: createCartHeader,
  },
  [Routes.More]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/account/MoreContainerScreen")).MoreContainerScreen,
    ),
    header: HeaderHelper.makeCustomerScreenHeader,
    title: "userTab",
  },
  [Routes.CustomerInfo]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/account/CustomerInfoScreen")).CustomerInfoScreen,
    ),
    header: HeaderHelper.makeCustomerScreenHeader,
    title: "userTab",
  },

  [Routes.Blank]: { screen: NotFoundView, title: "notFound" },
  [Routes.FailedLink]: { screen: FailedLinkView, title: "linkFailed" },

  [Routes.NewsScreen]: {
    screen: createLazyScreen(async () => (await import("../presentation/screens/news/NewsScreen")).NewsScreen),
    header: HeaderHelper.makeNewsScreenHeader,
  },
  [Routes.NewsDetailScreen]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/news/NewsDetailScreen")).NewsDetailScreen,
    ),
    getResetKey: ({ itemNews }) => itemNews.url_key?.[1],
  },
  [Routes.Promo]: {
    screen: createLazyScreen(async () => (await import("../presentation/screens/promotions/PromoScreen")).PromoScreen),
    header: HeaderHelper.makePromoHeader,
  },
  [Routes.PromoDetailScreen]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/promotions/PromoDetailScreen")).PromoDetailScreen,
    ),
    getResetKey: ({ promoItem }) => promoItem.item.promo_id,
    header: HeaderHelper.makePromoHeader,
  },

  [Routes.HomeDrawer]: {
    screen: createLazyScreen(async () => (await import("../presentation/screens/catalog/HomeDrawer")).HomeDrawer),
    header: HeaderHelper.makeHomeDrawerHeader,
  },
  [Routes.SubCategory]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/catalog/CategoryListingScreen")).CategoryListingScreen,
    ),
    header: HeaderHelper.makeCategoryListingHeader,
  },
  [Routes.SubCategoryL4]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/catalog/SubCategoryL4Screen")).SubCategoryL4Screen,
    ),
    header: HeaderHelper.makeCategoryListingHeader,
  },
  [Routes.ProductListing]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/listing/ProductListingScreen")).ProductListingScreen,
    ),
    header: HeaderHelper.makeProductListingHeader,
  },
  [Routes.ProductDetail]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/product/ProductDetailScreen")).ProductDetailScreen,
    ),
    header: HeaderHelper.makeProductDetail,
  },
  [Routes.ProductFullImage]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/product/ProductFullImage")).ProductFullImage,
    ),
    header: HeaderHelper.makeProductListingHide,
    title: "pictures",
  },
  [Routes.ProductSizeGuide]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/product/ProductSizeGuide")).ProductSizeGuide,
    ),
    header: HeaderHelper.makeProductSizeGuide,
    title: "sizeGuide",
  },
  [Routes.FullReviewProduct]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/reviews/FullReviewProductScreen")).FullReviewProductScreen,
    ),
    getResetKey: ({ productId }) => productId,
    header: HeaderHelper.makeAuthenHeader,
    title: "ulasan",
  },
  [Routes.FilterGroup]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/filter/FilterProductScreen")).FilterProductScreen,
    ),
    header: createFilterHeader,
  },
  [Routes.FilterLevelTwoScreen]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/filter/FilterLevelTwoScreen")).FilterLevelTwoScreen,
    ),
    header: createFilterHeader,
  },
  [Routes.FilterLevelThreeScreen]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/filter/FilterLevelThreeScreen")).FilterLevelThreeScreen,
    ),
    header: createFilterHeader,
  },
  [Routes.SearchGlobal]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/search/SearchGlobalScreen")).SearchGlobalScreen,
    ),
    header: HeaderHelper.makeSearchGlobal,
  },
  [Routes.SearchKlevu]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/search/SearchKlevuScreen")).SearchKlevuScreen,
    ),
    header: HeaderHelper.makeSearchGlobal,
  },
  [Routes.SearchKlevuResult]: {
    screen: createLazyScreen(async () => (await import("../presentation/screens/search/SearchResult")).SearchResult),
    header: HeaderHelper.makeSearchResult,
  },
  [Routes.Wishlist]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/wishlist/WishlistScreen")).WishlistScreen,
    ),
    header: HeaderHelper.makeWishlistScreenHeader,
  },

  [Routes.MidCheckout]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/checkout/MidCheckoutScreen")).MidCheckoutScreen,
    ),
    header: HeaderHelper.makeCheckoutScreenHeader,
  },
  [Routes.Checkout]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/checkout/CheckoutScreen")).CheckoutScreen,
    ),
    header: HeaderHelper.makeCheckoutScreenHeader,
  },
  [Routes.CheckoutWeb]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/checkout/CheckoutWebScreen")).CheckoutWebScreen,
    ),
    getResetKey: ({ orderId }) => orderId,
    header: createCloseHeader,
  },
  [Routes.CheckoutFinal]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/checkout/final/CheckoutFinalScreen")).CheckoutFinalScreen,
    ),
    getResetKey: ({ orderId }) => orderId,
    header: createCloseHeader,
  },
  [Routes.SelectBankTransfer]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/payment-accounts/SelectBankTransfer")).SelectBankTransfer,
    ),
    title: "more",
  },
  [Routes.PaymentConfirmation]: {
    screen: createLazyScreen(
      async () =>
        (await import("../presentation/screens/payment-accounts/PaymentConfirmationScreen")).PaymentConfirmationScreen,
    ),
    getResetKey: getShownRecordId,
    header: HeaderHelper.makeOrderDetail,
    title: "konfirmasiPembayaran",
  },
  [Routes.ActiveGopay]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/payment-accounts/ActiveGopay")).ActiveGopay,
    ),
    title: "activateGoPay",
  },
  [Routes.ActiveOvo]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/payment-accounts/ActiveOvo")).ActiveOvo,
    ),
    title: "activateOvo",
  },
  [Routes.ListCreditCard]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/payment-accounts/ListCreditCard")).ListCreditCard,
    ),
    header: HeaderHelper.makeListCreditCardScreenHeader,
  },
  [Routes.PaymentAccount]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/payment-accounts/PaymentAccountScreen")).PaymentAccountScreen,
    ),
    header: () => HeaderHelper.makeBasicHeader(getString("paymentAccount").toUpperCase()),
  },
  [Routes.PayAccountDetail]: {
    screen: createLazyScreen(
      async () =>
        (await import("../presentation/screens/payment-accounts/PayAccountDetailScreen")).PayAccountDetailScreen,
    ),
    getResetKey: ({ walletOption, cardItem }) => walletOption?.name ?? cardItem?.entity_id,
    header: () => HeaderHelper.makeBasicHeader(getString("paymentAccount")),
  },

  [Routes.Authen]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/signin/AuthenticationScreen")).AuthenticationScreen,
    ),
    header: createCancelHeader,
  },
  [Routes.ForgotPassword]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/signin/ForgotPasswordScreen")).ForgotPasswordScreen,
    ),
    header: HeaderHelper.makeForgotPasswordHeader,
  },
  [Routes.VerifyOTP]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/signin/VerifyOTPScreen")).VerifyOTPScreen,
    ),
    getResetKey: ({ typeVerify, phoneNumber }) => typeVerify + phoneNumber,
    header: HeaderHelper.makeAuthenHeader,
    title: "verifyOTP",
  },
  [Routes.ResetPassword]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/signin/ResetPasswordScreen")).ResetPasswordScreen,
    ),
    title: "resetPassword",
  },
  [Routes.RegisterSocialProfile]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/signin/RegisterSocialScreen")).RegisterSocialScreen,
    ),
    title: "register",
  },

  [Routes.TrackOrders]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/orders/TrackOrdersScreen")).TrackOrdersScreen,
    ),
    getResetKey: (params) => params?.email,
    title: "searchOrderId",
  },
  [Routes.OrderListing]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/orders/OrderListingScreen")).OrderListingScreen,
    ),
    header: HeaderHelper.makeOrderListing,
    title: "myOrder",
  },
  [Routes.OrderDetail]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/orders/OrderDetailScreen")).OrderDetailScreen,
    ),
    getResetKey: ({ orderId, order }) => orderId ?? order?.entity_id,
    header: HeaderHelper.makeOrderDetail,
    title: "titleOrderDetail",
  },
  [Routes.StatusOrder]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/returns/StatusOrderScreen")).StatusOrderScreen,
    ),
    getResetKey: getShownRecordId,
    header: HeaderHelper.makeOrderDetail,
    title: "lacak",
  },
  [Routes.ShipmentStatus]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/orders/ShipmentStatusScreen")).ShipmentStatusScreen,
    ),
    getResetKey: getShownRecordId,
    header: HeaderHelper.makeOrderDetail,
    title: "searchOrderId",
  },
  [Routes.ReviewProduct]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/reviews/ReviewProductScreen")).ReviewProductScreen,
    ),
    getResetKey: ({ product }) => product.item_id,
    header: HeaderHelper.makeOrderDetail,
    title: "ulasan",
  },
  [Routes.ReturnOrderListing]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/returns/ReturnOrderListingScreen")).ReturnOrderListingScreen,
    ),
    header: HeaderHelper.makeOrderHistory,
    title: "productReturns",
  },
  [Routes.ReturnOrderDetail]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/returns/ReturnOrderDetailScreen")).ReturnOrderDetailScreen,
    ),
    getResetKey: getShownRecordId,
    header: HeaderHelper.makeOrderDetail,
    title: "returnDetail",
  },
  [Routes.OrderListingRefund]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/returns/OrderListingRefundScreen")).OrderListingRefundScreen,
    ),
    header: HeaderHelper.makeOrderDetail,
    title: "returnRefund",
  },
  [Routes.OrderDetailRefund]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/returns/OrderDetailRefundScreen")).OrderDetailRefundScreen,
    ),
    getResetKey: getShownRecordId,
    header: HeaderHelper.makeOrderDetail,
    title: "orderDetailRefunds",
  },
  [Routes.OrderRefundDetail]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/returns/OrderRefundDetailScreen")).OrderRefundDetailScreen,
    ),
    getResetKey: getShownRecordId,
    header: HeaderHelper.makeOrderDetail,
    title: "orderDetail",
  },
  [Routes.RefundProduct]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/returns/RefundProductScreen")).RefundProductScreen,
    ),
    getResetKey: getShownRecordId,
    header: HeaderHelper.makeOrderDetail,
    title: "askReturn",
  },
  [Routes.ConfirmRefundProduct]: {
    screen: createLazyScreen(
      async () =>
        (await import("../presentation/screens/returns/ConfirmRefundProductScreen")).ConfirmRefundProductScreen,
    ),
    getResetKey: getShownRecordId,
    header: HeaderHelper.makeOrderDetail,
    title: "askReturn",
  },

  [Routes.UpdateProfile]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/account/UpdateProfileScreen")).UpdateProfileScreen,
    ),
    header: HeaderHelper.makeAuthenHeader,
    title: "profile",
  },
  [Routes.AddressBook]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/address/AddressBookListingScreen")).AddressBookListingScreen,
    ),
    header: HeaderHelper.makeAddressBookHeader,
  },
  [Routes.AddNewAddress]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/address/AddNewAddressScreen")).AddNewAddressScreen,
    ),
    getResetKey: (params) => JSON.stringify(params?.addressToEdit),
    header: HeaderHelper.makeAddNewAddresskHeader,
  },
  [Routes.Benefit]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/membership/BenefitScreen")).BenefitScreen,
    ),
    title: "benefit",
  },
  [Routes.HistoryPoint]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/membership/HistoryPointScreen")).HistoryPointScreen,
    ),
    title: "historyOfpoints",
  },
  [Routes.CardBenefitScreen]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/membership/CardBenefitScreen")).CardBenefitScreen,
    ),
    title: "cardBenefit",
  },
  [Routes.ExchangeSuccess]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/membership/ExchangeSuccessScreen")).ExchangeSuccessScreen,
    ),
    getResetKey: ({ transactionId }) => transactionId,
    header: HeaderHelper.makeProductSizeGuide,
    title: "exchangePoint",
  },
  [Routes.NotificationScreen]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/notifications/NotificationScreen")).NotificationScreen,
    ),
    header: HeaderHelper.makeBaseHeader,
    title: "notification",
  },
  [Routes.Location]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/stores/LocationScreen")).LocationScreen,
    ),
    header: HeaderHelper.makeLocationScreenHeader,
  },
  [Routes.DetailMap]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/stores/DetailMapScreen")).DetailMapScreen,
    ),
    getResetKey: ({ name }) => name,
    header: HeaderHelper.makeDetailMapScreenHeader,
  },
  [Routes.TermAndCondition]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/information/TermAndConditionScreen")).TermAndConditionScreen,
    ),
    title: "termsAndConditions",
  },
  [Routes.TermConditionDetail]: {
    screen: createLazyScreen(
      async () =>
        (await import("../presentation/screens/information/TermConditionDetailScreen")).TermConditionDetailScreen,
    ),
    title: "termsAndConditions",
  },
  [Routes.PrivacyPolicy]: {
    screen: createLazyScreen(
      async () => (await import("../presentation/screens/information/PrivacyPolicyScreen")).PrivacyPolicyScreen,
    ),
    title: "privacyPolicy",
  },
  [Routes.Web]: {
    screen: createLazyScreen(async () => (await import("../presentation/screens/web/WebScreen")).WebScreen),
    getResetKey: ({ url, html }) => url ?? html,
  },
};

/** The type is safe, because the compiler has checked the props of each screen above. */
export const getScreenComponent = (name: RouteName) => AppScreens[name]?.screen as ComponentType;

export function createHeaderOptions(name: RouteName, tab: TabParams = {}): StackNavigationOptions {
  const { header, title } = AppScreens[name] ?? {};
  const options = header?.(tab) ?? defaultHeaderConfig;
  return { ...options, title: options.title ?? (title ? getString(title).toUpperCase() : "") };
}

export function getScreenResetKey(name: RouteName, params: unknown): string {
  const getResetKey = AppScreens[name]?.getResetKey as ((params: unknown) => string | number | undefined) | undefined;
  return String(getResetKey?.(params));
}
