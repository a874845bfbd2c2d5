export const Routes = {
  StartStack: "StartStack",
  HomeStack: "HomeStack",
  CatalogStack: "CatalogStack",
  BrandStack: "BrandStack",
  MoreStack: "MoreStack",
  PromoStack: "PromoStack",
  cartStack: "CartStack",

  BigSale: "BigSale",
  Start: "Start",
  Blank: "Blank",
  FailedLink: "FailedLink",
  Home: "Home",
  CMS: "CMS",
  Catalog: "Catalog",
  Brand: "News",
  More: "More",
  Promo: "Promo",
  Wanita: "Wanita",
  Pria: "Pria",
  Anak: "Anak",
  Web: "WebScreen",
  Authen: "Authen",
  TrackOrders: "TrackOrders",
  ForgotPassword: "ForgotPassword",
  VerifyOTP: "VerifyOTP",
  ChangePassword: "ChangePassword",
  AddressBook: "AddressBook",
  Cart: "Cart",
  Location: "Location",
  DetailMap: "DetailMap",
  Wishlist: "Wishlist",
  MidCheckout: "MidCheckout",
  Checkout: "Checkout",
  ResetPassword: "ResetPassword",
  UpdateProfile: "UpdateProfile",
  CustomerInfo: "CustomerInfo",
  SubCategory: "SubCategory",
  SubCategoryL4: "SubCategoryL4",
  ProductListing: "ProductListing",
  ProductDetail: "ProductDetail",
  SearchGlobal: "SearchGlobal",
  SearchKlevu: "SearchKlevu",
  SearchKlevuResult: "SearchKlevuResult",
  HomeDrawer: "HomeDrawer",
  FilterGroup: "FilterGroup",
  FilterLevelTwoScreen: "FilterLevelTwoScreen",
  FilterLevelThreeScreen: "FilterLevelThreeScreen",
  ProductSizeGuide: "ProductSizeGuide",
  ProductFullImage: "ProductFullImage",
  OrderListing: "OrderListing",
  ReturnOrderListing: "ReturnOrderListing",
  OrderListingRefund: "OrderListingRefund",
  OrderDetail: "OrderDetail",
  OrderDetailRefund: "OrderDetailRefund",
  ReturnOrderDetail: "ReturnOrderDetail",
  AddNewAddress: "AddNewAddress",
  StatusOrder: "StatusOrder",
  ShipmentStatus: "ShipmentStatus",
  ReviewProduct: "ReviewProduct",
  PaymentConfirmation: "PaymentConfirmation",
  OrderRefundDetail: "OrderRefundDetail",
  ListCreditCard: "ListCreditCard",
  RefundProduct: "RefundProduct",
  ConfirmRefundProduct: "ConfirmRefundProduct",
  FullReviewProduct: "FullReviewProduct",
  CheckoutWeb: "CreditCard3DS",
  CheckoutFinal: "CheckoutFinal",
  NewsScreen: "NewsScreen",
  NewsDetailScreen: "NewsDetailScreen",
  PrivacyPolicy: "PrivacyPolicy",
  TermAndCondition: "TermAndCondition",
  TermConditionDetail: "TermConditionDetail",
  Benefit: "Benefit",
  HistoryPoint: "HistoryPoint",
  RegisterSocialProfile: "RegisterSocialProfile",
  PromoDetailScreen: "PromoDetailScreen",
  NotificationScreen: "NotificationScreen",
  NotificationLeft: "Notification",
  NotificationRight: "Message",
  SelectBankTransfer: "SelectBankTransfer",
  ExchangeSuccess: "ExchangeSuccess",
  CardBenefitScreen: "CardBenefitScreen",
  ActiveGopay: "ActiveGopay",
  PaymentAccount: "PaymentAccount",
  PayAccountDetail: "PayAccountDetail",
  ActiveOvo: "ActiveOvo",
} as const;

export type RouteName = (typeof Routes)[keyof typeof Routes];

/** The parameters of each route. `routeParams.ts` declares them, because they need the types of many records. */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be filled in by another file.
export interface RouteParams {}

/** Causes a compiler error if a route is missing in `routeParams.ts`. */
export type RouteParamList = Pick<RouteParams, RouteName>;

/** If `Name` is a union of several routes, the parameters must fit all these routes. */
type CommonParams<Name extends RouteName> = (
  Name extends RouteName
    ? (params: RouteParamList[Name]) => void
    : never
) extends (params: infer Params extends object | undefined) => void
  ? Params
  : never;

/** The arguments after the name in `navigate(name, …)`. The route decides whether they are optional. */
export type RouteArguments<Name extends RouteName> =
  undefined extends CommonParams<Name> ? [params?: CommonParams<Name>] : [params: CommonParams<Name>];

/** Routes that exist in only one tab. All other routes open in the current tab. */
export const routesByTab: Partial<Record<RouteName, readonly RouteName[]>> = {
  [Routes.StartStack]: [Routes.Start],
  [Routes.HomeStack]: [Routes.Home, Routes.NewsScreen, Routes.NewsDetailScreen, Routes.Promo, Routes.PromoDetailScreen],
  [Routes.CatalogStack]: [Routes.Catalog],
  [Routes.BrandStack]: [Routes.Brand],
  // If the checkout could open in another tab, Back would alternate between the checkout and the cart.
  [Routes.cartStack]: [Routes.Cart, Routes.MidCheckout, Routes.Checkout],
  [Routes.MoreStack]: [
    Routes.More,
    Routes.CustomerInfo,
    Routes.UpdateProfile,
    Routes.ListCreditCard,
    Routes.Benefit,
    Routes.HistoryPoint,
    Routes.ExchangeSuccess,
    Routes.CardBenefitScreen,
    Routes.PaymentAccount,
    Routes.PayAccountDetail,
  ],
};
