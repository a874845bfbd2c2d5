import { type StackNavigationOptions, TransitionPresets } from "@react-navigation/stack";
import { StyleSheet, View } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../base/Heading";
import { AppHeaderBackImage } from "./AppHeaderBackImage";
import { AppHeaderCancelIcon } from "./AppHeaderCancelIcon";
import { AppHeaderDrawerCloseIcon } from "./AppHeaderDrawerCloseIcon";
import { AppHeaderIcon } from "./AppHeaderIcon";
import { AppHeaderLogo } from "./AppHeaderLogo";
import { AppHeaderProductDetail } from "./AppHeaderProductDetail";
import { AppHeaderTextTitle } from "./AppHeaderTextTitle";
import { AppHeaderUser } from "./AppHeaderUser";
import { HeaderCartCount } from "./HeaderCartCount";
import { HeaderCategory } from "./HeaderCategory";
import { HeaderMoreScreen } from "./HeaderMoreScreen";
import { HeaderOption } from "./HeaderOption";
import { HeaderSearch } from "./HeaderSearch";
import { HeaderWishlist } from "./HeaderWishlist";
import {
  defaultHeaderConfig,
  defaultHeaderLeftConfig,
  filerHeaderConfig,
  headerHide,
  headerLeftConfig,
  headerStyle,
  headerStyleNoShaw,
  noShadowHeaderConfig,
} from "./headerConfig";
import { ScreenReaderTitle } from "./ScreenReaderTitle";

type Header = StackNavigationOptions;

const renderNothing = () => null;
const renderBackButton = () => <AppHeaderBackImage />;
const renderCancelButton = () => <AppHeaderCancelIcon />;
const createTitleRenderer = (title: string) => () => <AppHeaderTextTitle title={title} />;

/** Leaves the whole width of the header to `headerLeft` and `headerRight`. */
const hiddenHeaderTitle: Header = {
  headerTitle: renderNothing,
  headerTitleAlign: "left",
  headerTitleContainerStyle: { marginStart: 0, marginHorizontal: 0 },
};

const screenReaderTitle: Header = { ...hiddenHeaderTitle, headerTitle: ScreenReaderTitle };

const leftHeader = (title: string, goBack?: () => void): Header => ({
  ...hiddenHeaderTitle,
  // This title appears only in the browser tab. `headerLeft` contains the visible one.
  title,
  headerLeft: () => (
    <View style={styles.left}>
      <AppHeaderBackImage onPress={goBack} />
      <Heading>{title}</Heading>
    </View>
  ),
});

const leftHeaderWithoutBack = (title: string): Header => ({
  ...leftHeader(title),
  headerLeft: () => (
    <View style={styles.leftWithoutBack}>
      <Heading>{title}</Heading>
    </View>
  ),
});

const productHeader: Header = { ...hiddenHeaderTitle, headerLeft: renderBackButton, headerStyle };

const styles = StyleSheet.create({
  left: { flexDirection: "row", alignItems: "center" },
  leftWithoutBack: { flexDirection: "row", marginLeft: appDimension.Spacing.Large },
});

export const HeaderHelper = {
  Option: HeaderOption,

  makeHiddenHeaderOptions: (): Header => ({ headerShown: false, gestureEnabled: false }),
  makeBasicHeader: (title: string, options?: Header): Header => ({
    ...defaultHeaderConfig,
    title,
    headerTitle: createTitleRenderer(title),
    ...options,
  }),
  makeTabbarOptions: () => ({
    tabBarLabelStyle: { fontSize: appDimension.Font.Medium },
    tabBarIndicatorStyle: { backgroundColor: appColor.Black },
  }),
  makeBaseHeader: (): Header => ({ ...defaultHeaderConfig, gestureEnabled: false }),

  makeMainScreenHeader: (): Header => ({
    ...noShadowHeaderConfig,
    ...screenReaderTitle,
    headerRight: () => <AppHeaderIcon />,
  }),
  makeHomeDrawerHeader: (): Header => ({
    ...noShadowHeaderConfig,
    ...screenReaderTitle,
    title: getString("menu"),
    headerLeft: () => <AppHeaderLogo />,
    headerRight: () => <AppHeaderDrawerCloseIcon />,
  }),
  makeSearchGlobal: (): Header => ({
    ...HeaderHelper.makeSearchResult(),
    title: getString("search"),
    headerTitle: () => <HeaderSearch />,
    presentation: "transparentModal",
    ...TransitionPresets.ModalFadeTransition,
  }),
  makeSearchResult: (): Header => ({
    ...defaultHeaderConfig,
    headerTitleAlign: "left",
    headerTitleContainerStyle: { marginStart: 0 },
    gestureEnabled: false,
    ...TransitionPresets.ModalSlideFromBottomIOS,
  }),
  makeCategoryListingHeader: (): Header => ({ ...defaultHeaderConfig, headerRight: () => <HeaderCategory /> }),
  makeNewsScreenHeader: (): Header => ({ ...defaultHeaderConfig, title: getString("latestNews").toUpperCase() }),
  makePromoHeader: (): Header => ({ ...defaultHeaderConfig, ...leftHeader(getString("promo")) }),
  makePromoDetailHeader: (): Header => ({ ...defaultHeaderConfig, headerLeft: renderBackButton }),

  makeProductDetail: (): Header => ({ ...productHeader, headerRight: () => <AppHeaderProductDetail /> }),
  makeProductSizeGuide: (): Header => ({
    ...defaultHeaderConfig,
    headerBackImage: () => <AppHeaderCancelIcon isProductSizeGuide />,
  }),
  makeProductListingHeader: (): Header => ({
    ...productHeader,
    headerStyle: headerStyleNoShaw,
    headerRight: () => <AppHeaderProductDetail />,
  }),
  makeProductListing: (): Header => ({ ...hiddenHeaderTitle, headerStyle, headerRight: () => <AppHeaderIcon /> }),
  /** For the full-screen pictures of a product, not for a listing. */
  makeProductListingHide: (): Header => ({ ...screenReaderTitle, headerLeft: renderNothing, headerStyle: headerHide }),
  makeFilterSreenHeader: (title: string): Header => ({
    ...filerHeaderConfig,
    title,
    headerTitle: createTitleRenderer(title),
    gestureEnabled: false,
  }),

  makeShoppingCartScreenHeader: (): Header => ({
    ...headerLeftConfig,
    ...leftHeader(getString("cart")),
    headerRight: () => <HeaderCartCount />,
  }),
  makeShoppingCartScreenHeaderWithoutBack: (): Header => ({
    ...headerLeftConfig,
    ...leftHeaderWithoutBack(getString("cart")),
    headerRight: () => <HeaderCartCount />,
  }),
  makeCheckoutScreenHeader: (): Header => ({
    ...defaultHeaderLeftConfig,
    ...leftHeader(getString("checkout"), () => NavigationController.navigate(Routes.Cart)),
    gestureEnabled: false,
  }),
  /** The close button closes all screens of the tab except the first. */
  makeCloseScreenHeader: (title?: string | null): Header => ({
    ...defaultHeaderConfig,
    title: title ?? getString("checkout").toUpperCase(),
    headerBackImage: renderCancelButton,
    headerLeft: renderCancelButton,
    gestureEnabled: false,
  }),
  /** The close button goes back one screen, for example to the checkout or to the filtered products. */
  makeCancelScreenHeader: (title = ""): Header => ({
    ...noShadowHeaderConfig,
    title,
    headerBackImage: () => <AppHeaderCancelIcon isProductSizeGuide />,
  }),

  makeCustomerScreenHeader: (): Header => ({
    ...noShadowHeaderConfig,
    ...screenReaderTitle,
    headerLeft: () => <AppHeaderLogo />,
    headerRight: () => <AppHeaderUser />,
  }),
  makeCustomerInfoScreenHeader: (): Header => ({
    ...defaultHeaderConfig,
    headerLeft: renderNothing,
    headerRight: () => <HeaderMoreScreen />,
    gestureEnabled: false,
  }),
  makeMoreHeader: (): Header => HeaderHelper.makeCustomerInfoScreenHeader(),
  makeAuthenHeader: (): Header => ({ ...defaultHeaderConfig }),
  makeForgotPasswordHeader: (): Header => ({
    ...defaultHeaderConfig,
    title: getString("forgotPasswordUpper"),
    headerLeft: renderBackButton,
  }),
  makeWishlistScreenHeader: (): Header => ({
    ...defaultHeaderConfig,
    title: getString("wishlist").toUpperCase(),
    headerRight: () => <HeaderWishlist />,
  }),
  makeAddressBookHeader: (): Header => ({
    ...defaultHeaderLeftConfig,
    ...leftHeader(getString("addressBook")),
    gestureEnabled: false,
  }),
  makeAddNewAddresskHeader: (): Header => ({
    ...defaultHeaderLeftConfig,
    ...leftHeader(getString("addNewAddress")),
    gestureEnabled: false,
  }),
  makeListCreditCardScreenHeader: (): Header => ({
    ...defaultHeaderConfig,
    title: getString("creditCardList").toUpperCase(),
  }),
  makeOrderListing: (): Header => ({ ...defaultHeaderConfig }),
  /**
   * For the list of return requests. The list can open after the return form, so its back button skips the form and
   * goes to the first screen of the tab.
   */
  makeOrderHistory: (): Header => ({
    ...noShadowHeaderConfig,
    headerBackImage: () => <AppHeaderBackImage onPress={NavigationController.popToTop} />,
  }),
  makeOrderDetail: (): Header => ({ ...defaultHeaderConfig, gestureEnabled: false }),

  makeLocationScreenHeader: (): Header => ({ ...noShadowHeaderConfig, title: getString("location").toUpperCase() }),
  makeDetailMapScreenHeader: (): Header => ({
    ...noShadowHeaderConfig,
    title: getString("detailLocation").toUpperCase(),
    gestureEnabled: false,
  }),
};
