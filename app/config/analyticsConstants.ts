export const GAScreenNameScreenView = {
  HomeScreen: "HomeScreen",
  CategoryLanding: "CategoryLanding",
  PLP: "PLP",
  CategoryTabScreen: "CategoryTabScreen",
  BrandScreen: "BrandScreen",
  PromoScreen: "PromoScreen",
  ClearanceScreen: "ClearanceScreen",
  AccountScreen: "AccountScreen",
  StoreLocationScreen: "StoreLocationScreen",
  OrderScreen: "OrderScreen",
  OrderDetailScreen: "OrderDetailScreen",
  WishlistScreen: "WishlistScreen",
  CartScreen: "CartScreen",
  CheckoutScreen: "CheckoutScreen",
  LoginScreen: "LoginScreen",
  RegisterScreen: "RegisterScreen",
  FilterScreen: "FilterScreen",
  ProductImpressionScreen: "ProductImpression",
} as const;

/** For events other than screen views, which use `GAScreenNameScreenView`. */
export const GAScreenName = {
  HomeScreen: "HomeScreen",
  PromoScreen: "PromoScreen",
  BrandScreen: "BrandScreen",
  CategoryLanding: "CategoryLanding",
  PLP: "PLP",
  NA: "NA",
} as const;

export const GAParamKey = {
  filterKategori: "filterKategori",
  filterUkuran: "filterUkuran",
  filterBrand: "filterBrand",
  filterWarna: "filterWarna",
  filterHarga: "filterHarga",
  filterSort: "filterSort",
} as const;

export const GAEventCategory = {
  HeaderNavBar: "Header Navigation Bar",
  News: "News",
  ProductListPage: "Product List Page",
  ProductDetailPage: "Product Detail Page",
  CartPage: "Cart Page",
  PDPClickAction: "PDP Click Action",
  SearchBar: "Search Bar",
  SearchResult: "Search Result Screen",
} as const;

export const GAEventAction = {
  NewsClick: "News Click",
  Filter: "Filter",
  Sort: "Sort",
  ColorSelect: "Select Color",
  SizeSelect: "Select Size",
  ColorClick: "Color Click",
  /** Don't correct the spelling, because existing reports depend on it. */
  SizeClick: "Size Clik",
  SizeGuideClick: "Panduan Ukuran Click",
  AddedToWishlist: "Added to Wishlist",
  RemoveAllProduct: "Remove All Product",
  AddProductToCart: "Add Product",
  AppliedCoupon: "Voucher Applied",
  PaymentButtonClick: "Payment Button Click",
  RecentView: "Baru Saja Dilihat",
  LastSearch: "Pencarian Terakhir",
  PopularSearch: "Pencarian Populer",
  PreferredCategory: "Kategori",
  SuggestedKeywords: "Suggested Keyword",
  FailedResult: "Failed Result",
  ProductClick: "Product Click",
} as const;
