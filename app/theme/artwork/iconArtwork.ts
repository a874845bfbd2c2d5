import { __iconData as ArrowDown } from "lucide-react-native/icons/arrow-down";
import { __iconData as ArrowDownUp } from "lucide-react-native/icons/arrow-down-up";
import { __iconData as ArrowRight } from "lucide-react-native/icons/arrow-right";
import { __iconData as ArrowUp } from "lucide-react-native/icons/arrow-up";
import { __iconData as BadgeCheck } from "lucide-react-native/icons/badge-check";
import { __iconData as Banknote } from "lucide-react-native/icons/banknote";
import { __iconData as Bell } from "lucide-react-native/icons/bell";
import { __iconData as BookUser } from "lucide-react-native/icons/book-user";
import { __iconData as Building } from "lucide-react-native/icons/building-complex";
import { __iconData as Camera } from "lucide-react-native/icons/camera";
import { __iconData as Check } from "lucide-react-native/icons/check";
import { __iconData as ChevronDown } from "lucide-react-native/icons/chevron-down";
import { __iconData as ChevronLeft } from "lucide-react-native/icons/chevron-left";
import { __iconData as ChevronRight } from "lucide-react-native/icons/chevron-right";
import { __iconData as ChevronUp } from "lucide-react-native/icons/chevron-up";
import { __iconData as CircleArrowRight } from "lucide-react-native/icons/circle-arrow-right";
import { __iconData as CircleCheck } from "lucide-react-native/icons/circle-check";
import { __iconData as CircleEllipsis } from "lucide-react-native/icons/circle-ellipsis";
import { __iconData as CircleQuestionMark } from "lucide-react-native/icons/circle-question-mark";
import { __iconData as CircleUserRound } from "lucide-react-native/icons/circle-user-round";
import { __iconData as ClipboardList } from "lucide-react-native/icons/clipboard-list";
import { __iconData as Clock } from "lucide-react-native/icons/clock";
import { __iconData as Copy } from "lucide-react-native/icons/copy";
import { __iconData as CreditCard } from "lucide-react-native/icons/credit-card";
import { __iconData as Crown } from "lucide-react-native/icons/crown";
import { __iconData as Eye } from "lucide-react-native/icons/eye";
import { __iconData as EyeOff } from "lucide-react-native/icons/eye-off";
import { __iconData as FileText } from "lucide-react-native/icons/file-text";
import { __iconData as Flame } from "lucide-react-native/icons/flame";
import { __iconData as Gem } from "lucide-react-native/icons/gem";
import { __iconData as Gift } from "lucide-react-native/icons/gift";
import { __iconData as HandCoins } from "lucide-react-native/icons/hand-coins";
import { __iconData as Headset } from "lucide-react-native/icons/headset";
import { __iconData as Heart } from "lucide-react-native/icons/heart";
import { __iconData as House } from "lucide-react-native/icons/house";
import { __iconData as Info } from "lucide-react-native/icons/info";
import { __iconData as LayoutGrid } from "lucide-react-native/icons/layout-grid";
import { __iconData as LayoutList } from "lucide-react-native/icons/layout-list";
import { __iconData as LockKeyhole } from "lucide-react-native/icons/lock-keyhole";
import { __iconData as Mail } from "lucide-react-native/icons/mail";
import { __iconData as MapPin } from "lucide-react-native/icons/map-pin";
import { __iconData as Menu } from "lucide-react-native/icons/menu";
import { __iconData as MessageCircle } from "lucide-react-native/icons/message-circle";
import { __iconData as MessageCircleMore } from "lucide-react-native/icons/message-circle-more";
import { __iconData as MessageSquareText } from "lucide-react-native/icons/message-square-text";
import { __iconData as Minus } from "lucide-react-native/icons/minus";
import { __iconData as Navigation } from "lucide-react-native/icons/navigation";
import { __iconData as Package } from "lucide-react-native/icons/package";
import { __iconData as PackageCheck } from "lucide-react-native/icons/package-check";
import { __iconData as PackageSearch } from "lucide-react-native/icons/package-search";
import { __iconData as PackageX } from "lucide-react-native/icons/package-x";
import { __iconData as Palette } from "lucide-react-native/icons/palette";
import { __iconData as PencilLine } from "lucide-react-native/icons/pencil-line";
import { __iconData as Phone } from "lucide-react-native/icons/phone";
import { __iconData as Play } from "lucide-react-native/icons/play";
import { __iconData as Plus } from "lucide-react-native/icons/plus";
import { __iconData as QrCode } from "lucide-react-native/icons/qr-code";
import { __iconData as RefreshCw } from "lucide-react-native/icons/refresh-cw";
import { __iconData as Ruler } from "lucide-react-native/icons/ruler";
import { __iconData as RulerDimensionLine } from "lucide-react-native/icons/ruler-dimension-line";
import { __iconData as ScrollText } from "lucide-react-native/icons/scroll-text";
import { __iconData as Search } from "lucide-react-native/icons/search";
import { __iconData as Settings } from "lucide-react-native/icons/settings";
import { __iconData as Settings2 } from "lucide-react-native/icons/settings-2";
import { __iconData as Share2 } from "lucide-react-native/icons/share-2";
import { __iconData as Shirt } from "lucide-react-native/icons/shirt";
import { __iconData as ShoppingBag } from "lucide-react-native/icons/shopping-bag";
import { __iconData as ShoppingCart } from "lucide-react-native/icons/shopping-cart";
import { __iconData as SlidersHorizontal } from "lucide-react-native/icons/sliders-horizontal";
import { __iconData as SquareMinus } from "lucide-react-native/icons/square-minus";
import { __iconData as SquareX } from "lucide-react-native/icons/square-x";
import { __iconData as Star } from "lucide-react-native/icons/star";
import { __iconData as Store } from "lucide-react-native/icons/store";
import { __iconData as Sun } from "lucide-react-native/icons/sun";
import { __iconData as Tag } from "lucide-react-native/icons/tag";
import { __iconData as TextAlignStart } from "lucide-react-native/icons/text-align-start";
import { __iconData as ThumbsUp } from "lucide-react-native/icons/thumbs-up";
import { __iconData as TicketPercent } from "lucide-react-native/icons/ticket-percent";
import { __iconData as Timer } from "lucide-react-native/icons/timer";
import { __iconData as Trash } from "lucide-react-native/icons/trash";
import { __iconData as TriangleAlert } from "lucide-react-native/icons/triangle-exclamation-point";
import { __iconData as Truck } from "lucide-react-native/icons/truck";
import { __iconData as UserRound } from "lucide-react-native/icons/user-round";
import { __iconData as VenetianMask } from "lucide-react-native/icons/venetian-mask";
import { __iconData as Wallet } from "lucide-react-native/icons/wallet";
import { __iconData as X } from "lucide-react-native/icons/x";
import { appColor } from "../appColor.ts";
import {
  type Artwork,
  createArtwork,
  createFilledIcon,
  createLettering,
  createOutlineIcon,
  type IconSource,
} from "./Artwork.ts";
import {
  createEmptyCheckBox,
  createEmptyRadioButton,
  createIconDisc,
  createLetterDisc,
  createPill,
  createSelectedRadioButton,
  createSliderButton,
  createTickedCheckBox,
} from "./controlArtwork.ts";
import { emptyBag, emptyVoucher } from "./emptyStateArtwork.ts";
import { createMonogram, createMonogramDisc, createWordmark } from "./logoArtwork.ts";
import { createBrandLogoOnColor, createBrandLogoOnWhite, createIconLogo } from "./paymentArtwork.ts";
import { createRewardCoin, diamondCard, diamondTier, gem, redCard, redTier } from "./tierArtwork.ts";

const { Black, Hex, White } = appColor;
const [red, green, grey] = [Hex.HexEB0029, Hex.Hex11B443, Hex.Hex909090];
const [orange, gold] = [Hex.HexFB9E0D, Hex.HexF7B500];
const activeTabColor = Hex.HexE1001E;

const storeLocation = createOutlineIcon(() => MapPin);
const greyStar = createFilledIcon(() => Star, { color: Hex.HexDCDCDC });
const facebookLetter: Artwork = {
  ...createArtwork(24, 24, () => [createLettering("letterF")], [4, 4, 24, 24]),
  color: White,
};
const googleLetter: Artwork = { ...createArtwork(24, 24, () => [createLettering("letterG")]), color: "#4285F4" };

/** Chevrons use only half of the icon's 24 × 24 grid, so the rest is cut off. */
const chevronViewBoxes = { wide: "4 8 16 8", high: "8 4 8 16" };

function createChevron(icon: IconSource, direction: keyof typeof chevronViewBoxes, color: string = Black): Artwork {
  const [width, height] = direction === "wide" ? [16, 8] : [8, 16];
  return {
    ...createOutlineIcon(icon, { color, strokeWidth: 1.8 }),
    width,
    height,
    viewBox: chevronViewBoxes[direction],
  };
}

/** Shown when the cart already contains the product. */
const bagWithTick: Artwork = {
  ...createOutlineIcon(() => ShoppingBag),
  shapes: () => [...ShoppingBag.node.slice(1), ["path", { d: "m9 13.5 2.2 2.2 4-4.2" }]],
};

export const iconArtwork = {
  ArrowUp: createOutlineIcon(() => ArrowUp, { size: 16, color: White, strokeWidth: 2, trim: 3 }),
  DiamondCard: diamondCard,
  NewRewardsCard: redCard,
  LogoSVG: createWordmark(red),
  PersonSVG: createOutlineIcon(() => UserRound),
  ShippingSVG: createOutlineIcon(() => Truck),
  StoreLocatorSVG: storeLocation,
  ChatMessageSVG: createOutlineIcon(() => MessageSquareText),
  FavouriteSVG: createOutlineIcon(() => Heart),
  FavouriteActiveSVG: createFilledIcon(() => Heart, { color: red }),
  ShoppingCartSVG: createOutlineIcon(() => ShoppingCart),
  ChevronRightSVG: createChevron(() => ChevronRight, "high"),
  ChevronRightWhiteSVG: createChevron(() => ChevronRight, "high", White),
  StoreLocationSVG: storeLocation,
  SettingSVG: createOutlineIcon(() => Settings),
  LiveChatSVG: createOutlineIcon(() => MessageCircleMore),
  diamondSVG: createOutlineIcon(() => Gem),
  HelpCenterSVG: createOutlineIcon(() => CircleQuestionMark),
  FacebookSVG: facebookLetter,
  FacebookIcon: createLetterDisc(Black, "letterF"),
  GoogleSVG: googleLetter,
  SearchSVG: createOutlineIcon(() => Search, { size: 20, color: grey }),
  CartEmptyIconSVG: emptyBag,
  ChartImageSVG: createOutlineIcon(() => Shirt, { size: 20 }),
  SearchIcon: createOutlineIcon(() => Search, { size: 20, color: grey }),
  MagnifyingGlass: createOutlineIcon(() => Search, { size: 20, color: grey }),
  CartDeleteIconSVG: createOutlineIcon(() => Trash, { size: 20 }),
  CartPlusIconSVG: createOutlineIcon(() => Plus, { size: 16, strokeWidth: 2, trim: 3 }),
  CartMinusIconSVG: createOutlineIcon(() => Minus, { size: 16, strokeWidth: 2, trim: 3 }),
  CartVoucherIconSVG: createOutlineIcon(() => TicketPercent),
  CartNavigationIconSVG: createOutlineIcon(() => X, { trim: 2 }),
  VoucherCheckIconSVG: createFilledIcon(() => CircleCheck, { size: 20, color: green, details: [1] }),
  CartVoucherGreenIconSVG: createOutlineIcon(() => TicketPercent, { color: green }),
  WishListHeartSVG: createOutlineIcon(() => Heart, { size: 20, color: red }),
  prodLimitOfferSVG: createOutlineIcon(() => Timer, { size: 20, color: red }),
  sort: createOutlineIcon(() => ArrowDownUp, { size: 20 }),
  filter: createOutlineIcon(() => SlidersHorizontal, { size: 20 }),
  X: createOutlineIcon(() => X, { trim: 2 }),
  KategoriIcon: createOutlineIcon(() => LayoutGrid, { size: 20, color: grey }),
  BrandIcon: createOutlineIcon(() => BadgeCheck, { size: 20, color: grey }),
  WarnaIcon: createOutlineIcon(() => Palette, { size: 20, color: grey }),
  UkuranIcon: createOutlineIcon(() => Ruler, { size: 20, color: grey }),
  HargaIcon: createOutlineIcon(() => Banknote, { size: 20, color: grey }),
  KategoriBlackIcon: createOutlineIcon(() => LayoutGrid, { size: 20 }),
  BrandBlackIcon: createOutlineIcon(() => BadgeCheck, { size: 20 }),
  WarnaBlackIcon: createOutlineIcon(() => Palette, { size: 20 }),
  UkuranBlackIcon: createOutlineIcon(() => Ruler, { size: 20 }),
  HargaBlackIcon: createOutlineIcon(() => Banknote, { size: 20 }),
  CaretRight: createOutlineIcon(() => ChevronRight, { size: 16, strokeWidth: 2, trim: 3 }),
  WhiteCheck: createOutlineIcon(() => CircleCheck, { color: White }),
  EmptyCoupon: emptyVoucher,
  ShoppingBagSVG: createOutlineIcon(() => ShoppingBag),
  NextWithBoxSVG: createSliderButton(() => ChevronRight),
  PreWithBoxSVG: createSliderButton(() => ChevronLeft),
  EyeOffSVG: createOutlineIcon(() => EyeOff, { size: 20, color: grey }),
  EyeOnSVG: createOutlineIcon(() => Eye, { size: 20, color: grey }),
  QrCodeSVG: createOutlineIcon(() => QrCode),
  CancelSVG: createOutlineIcon(() => X, { size: 20, trim: 3 }),
  DrawerClose: createOutlineIcon(() => X, { trim: 2 }),
  DrawerPlus: createOutlineIcon(() => Plus, { size: 20, trim: 2 }),
  DrawerMinus: createOutlineIcon(() => Minus, { size: 20, trim: 2 }),
  Storefront: createOutlineIcon(() => Store, { size: 32 }),
  Headset: createOutlineIcon(() => Headset, { size: 32 }),
  TruckImg: createOutlineIcon(() => Truck, { size: 32 }),
  HomeImg: createOutlineIcon(() => Building, { size: 32 }),
  DiamondImg: diamondTier,
  Red: redTier,
  UserMasuk: createOutlineIcon(() => CircleUserRound, { size: 32 }),
  BellSVG: createOutlineIcon(() => Bell),
  RefreshSVG: createOutlineIcon(() => RefreshCw, { size: 20 }),
  ReturnRefundSVG: createOutlineIcon(() => HandCoins),
  SearchGraySVG: createOutlineIcon(() => Search, { size: 20, color: grey }),
  ChevronLeftSVG: createChevron(() => ChevronLeft, "high"),
  LogoGray: createWordmark(Hex.HexBFBFBF),
  ChevronDownSVG: createChevron(() => ChevronDown, "wide"),
  ChevronUpSVG: createChevron(() => ChevronUp, "wide"),
  PointInformationSVG: createOutlineIcon(() => Info, { size: 16, color: grey, trim: 1 }),
  WaitingPaymentSVG: createOutlineIcon(() => Wallet),
  VisaIcon: createBrandLogoOnWhite("visa"),
  MasterCardIcon: createBrandLogoOnWhite("mastercard"),
  AmexIcon: createBrandLogoOnWhite("amex"),
  jcbSVG: createBrandLogoOnWhite("jcb"),
  GuestOrderSVG: createOutlineIcon(() => PackageSearch),
  CartActiveSVG: createFilledIcon(() => ShoppingBag, { color: activeTabColor, details: [0, 1] }),
  CartInactiveSVG: createOutlineIcon(() => ShoppingBag),
  FacebookIconSVG: createLetterDisc("#1877F2", "letterF"),
  whatsappIconSVG: createIconDisc("#25D366", () => Phone),
  twitterIconSVG: createLetterDisc(Black, "letterX"),
  MessageIconSVG: createIconDisc(Hex.Hex47486F, () => Mail),
  CopyLinkIconSVG: createOutlineIcon(() => Copy, { size: 16 }),
  instagramIconSVG: createIconDisc("#D6249F", () => Camera),
  HomeSVG: createFilledIcon(() => House, { color: activeTabColor, details: [0] }),
  IconArrow: createOutlineIcon(() => ArrowRight, { size: 16, strokeWidth: 2, trim: 3 }),
  FireIcon: createFilledIcon(() => Flame, { color: red, size: 20 }),
  HomeInactiveSVG: createOutlineIcon(() => House),
  TagSVG: createFilledIcon(() => Tag, { color: activeTabColor, details: [1] }),
  TagInactiveSVG: createOutlineIcon(() => Tag),
  BrightnessSVG: createFilledIcon(() => Sun, { color: activeTabColor }),
  BrightnessInactiveSVG: createOutlineIcon(() => Sun),
  CatalogSVG: createFilledIcon(() => LayoutGrid, { color: activeTabColor }),
  CatalogInactiveSVG: createOutlineIcon(() => LayoutGrid),
  MoreSVG: createFilledIcon(() => CircleEllipsis, { color: activeTabColor, details: [1, 2, 3] }),
  MoreInactiveSVG: createOutlineIcon(() => CircleEllipsis),
  LiveChatHomeSVG: createIconDisc(red, () => MessageCircleMore),
  RewardSVG: createOutlineIcon(() => Gift),
  RewardIMG: createRewardCoin(32),
  sideMenuSVG: createOutlineIcon(() => Menu),
  sideMenuListSVG: createOutlineIcon(() => TextAlignStart),
  RedCard: redCard,
  SearchCatalogSVG: createOutlineIcon(() => Search),
  ClockSVG: createOutlineIcon(() => Clock),
  ClockGraySVG: createOutlineIcon(() => Clock, { size: 20, color: grey }),
  GiftSVG: createOutlineIcon(() => Gift),
  PackageSVG: createOutlineIcon(() => Package),
  HeartSVG: createOutlineIcon(() => Heart),
  HeartSelectedSVG: createFilledIcon(() => Heart, { color: red }),
  HeartSelected: createFilledIcon(() => Heart, { color: red }),
  TruckSVG: createOutlineIcon(() => Truck),
  XQuareSVG: createOutlineIcon(() => SquareX),
  LogoKelvantiWhiteSVG: createMonogram(White),
  SettingsSVG: createOutlineIcon(() => Settings2),
  MessageCircleSVG: createOutlineIcon(() => MessageCircle),
  HelpCircleSVG: createOutlineIcon(() => CircleQuestionMark, { size: 20 }),
  UsersSVG: createOutlineIcon(() => UserRound),
  ActiveUsersSVG: createFilledIcon(() => UserRound, { color: activeTabColor }),
  BookSVG: createOutlineIcon(() => BookUser),
  CreditCardSVG: createOutlineIcon(() => CreditCard),
  LockSVG: createOutlineIcon(() => LockKeyhole),
  MailSVG: createOutlineIcon(() => Mail),
  DeleteSVG: createOutlineIcon(() => Trash, { size: 20 }),
  cartShipIcon: createOutlineIcon(() => Truck, { color: orange }),
  CancelOrderSVG: createOutlineIcon(() => PackageX),
  StarSVG: createOutlineIcon(() => Star),
  ClickCollectSVG: createOutlineIcon(() => PackageCheck),
  ShareSVG: createOutlineIcon(() => Share2),
  Youtube: createIconDisc(Black, () => Play, White),
  Twitter: createLetterDisc(Black, "letterX"),
  HighlightSelectedSVG: createPill(20, 3, activeTabColor),
  CheckCircleSVG: createFilledIcon(() => CircleCheck, { color: green, details: [1] }),
  PlusIconSVG: createOutlineIcon(() => Plus, { size: 20, trim: 2 }),
  MinusIconSVG: createOutlineIcon(() => Minus, { size: 20, trim: 2 }),
  ScrollSVG: createOutlineIcon(() => ScrollText),
  NavigationSVG: createOutlineIcon(() => Navigation, { size: 20 }),
  PhoneSVG: createOutlineIcon(() => Phone, { size: 20 }),
  AddSVG: createOutlineIcon(() => Plus, { size: 20, trim: 2 }),
  RemoveSVG: createOutlineIcon(() => Trash),
  DiamondSVG: gem,
  CrownSVG: createFilledIcon(() => Crown, { color: gold }),
  StarReviewSVG: createFilledIcon(() => Star, { color: gold }),
  CheckSVG: createOutlineIcon(() => Check, { size: 16, strokeWidth: 2.4, trim: 2 }),
  EmptyCheck: createEmptyCheckBox(),
  BlackCheck: createTickedCheckBox(),
  filterEmptyCheck: createEmptyCheckBox(),
  filterBlackCheck: createTickedCheckBox(),
  RadioCheck: createSelectedRadioButton(),
  RadioEmpty: createEmptyRadioButton(),
  MinusCheckBox: createFilledIcon(() => SquareMinus, { size: 20, details: [1] }),
  StarReviewGraySVG: greyStar,
  StarReviewBlackSVG: greyStar,
  XSVG: createOutlineIcon(() => X, { size: 20, trim: 3 }),
  crossIcon: createOutlineIcon(() => X, { size: 16, trim: 3 }),
  BlackStar: createFilledIcon(() => Star, { size: 16, trim: 1 }),
  Nobu: createBrandLogoOnWhite("nobu"),
  Cimbniaga: createBrandLogoOnWhite("cimb"),
  BankBri: createBrandLogoOnWhite("bri"),
  Bni: createBrandLogoOnWhite("bni"),
  LocationLogoSVG: createFilledIcon(() => MapPin, { color: red, details: [1] }),
  PencilLine: createOutlineIcon(() => PencilLine, { size: 20 }),
  TrashCan: createOutlineIcon(() => Trash, { size: 20 }),
  PromoVoucherGreen: createOutlineIcon(() => TicketPercent, { color: green }),
  PromoVoucherBlack: createOutlineIcon(() => TicketPercent),
  TickIconSVG: createOutlineIcon(() => Check, { size: 20, color: green, strokeWidth: 2, trim: 2 }),
  LogoNewSVG: createMonogramDisc(20),
  CopySVG: createOutlineIcon(() => Copy, { size: 16 }),
  InformationSVG: createOutlineIcon(() => Info, { size: 20 }),
  yellowInfoSVG: createFilledIcon(() => Info, { size: 20, color: orange, details: [1, 2] }),
  BNISVG: createBrandLogoOnWhite("bni"),
  Information: createOutlineIcon(() => Info, { size: 20, color: grey }),
  NobuSVG: createBrandLogoOnWhite("nobu"),
  CIMBSVG: createBrandLogoOnWhite("cimb"),
  BRISVG: createBrandLogoOnWhite("bri"),
  BNINewSVG: createBrandLogoOnWhite("bni"),
  RadioButton: createSelectedRadioButton(),
  NobuNewSVG: createBrandLogoOnWhite("nobu"),
  CIMBNewSVG: createBrandLogoOnWhite("cimb"),
  BRINewSVG: createBrandLogoOnWhite("bri"),
  FilledInfoSVG: createFilledIcon(() => Info, { size: 16, color: grey, details: [1, 2], trim: 1 }),
  SecureIconSVG: createOutlineIcon(() => LockKeyhole, { size: 20, color: green }),
  iconSuccessSVG: createOutlineIcon(() => CircleCheck, { color: green }),
  DangerIconSVG: createFilledIcon(() => TriangleAlert, { color: red, details: [1, 2] }),
  CorpSiteSVG: createOutlineIcon(() => Building),
  ArticleSVG: createOutlineIcon(() => FileText),
  ClipboardTextSVG: createOutlineIcon(() => ClipboardList),
  SearchBlackIcon: createOutlineIcon(() => Search, { size: 20 }),
  LocationBlack: createOutlineIcon(() => MapPin),
  StoreDirectionIcon: createOutlineIcon(() => Navigation),
  StoreShareIcon: createOutlineIcon(() => Share2),
  GopayWallet: createBrandLogoOnColor("gopay"),
  OvoWallet: createBrandLogoOnColor("ovo"),
  CardIcon: createIconLogo(() => CreditCard),
  GopayWalletDetail: createBrandLogoOnColor("gopay"),
  loyaltyPoints: createRewardCoin(32),
  ProductListingBannerSVG: createOutlineIcon(() => LayoutList),
  ProductPlusSVG: createOutlineIcon(() => Plus, { size: 16, trim: 3 }),
  ProductMinusSVG: createOutlineIcon(() => Minus, { size: 16, trim: 3 }),
  NewHeart: createOutlineIcon(() => Heart, { size: 20 }),
  Union: createOutlineIcon(() => Plus, { size: 16, strokeWidth: 2, trim: 3 }),
  Minus: createOutlineIcon(() => Minus, { size: 16, strokeWidth: 2, trim: 3 }),
  Kredivo: createBrandLogoOnWhite("kredivo"),
  Kelvanti: createWordmark(Black),
  Recommend: createOutlineIcon(() => ThumbsUp),
  ShoppingBags: createOutlineIcon(() => ShoppingBag),
  RightArr: createOutlineIcon(() => ArrowRight, { size: 20 }),
  Ruler: createOutlineIcon(() => Ruler, { size: 20 }),
  SizeDi: createOutlineIcon(() => RulerDimensionLine, { size: 20 }),
  CloseWhite: createOutlineIcon(() => X, { color: White, trim: 2 }),
  Info: createOutlineIcon(() => Info, { size: 20 }),
  InfoArrow: createOutlineIcon(() => CircleArrowRight, { size: 20 }),
  NewClock: createOutlineIcon(() => Clock, { size: 20 }),
  Mask: createOutlineIcon(() => VenetianMask),
  CartBag: bagWithTick,
  Filtercross: createOutlineIcon(() => X, { size: 12, strokeWidth: 2, trim: 4 }),
  DwnArrow: createOutlineIcon(() => ArrowDown, { size: 20 }),
  UArrow: createOutlineIcon(() => ArrowUp, { size: 20 }),
  UDArrow: createOutlineIcon(() => ArrowDownUp),
  NewFilter: createOutlineIcon(() => SlidersHorizontal),
  CheckCircles: createFilledIcon(() => CircleCheck, { details: [1] }),
  Framebar: createPill(48, 4, Hex.HexD4D5D9),
};
