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
  drawFilledIcon,
  drawLettering,
  drawOutlineIcon,
  type IconSource,
} from "./Artwork.ts";
import {
  drawEmptyCheckBox,
  drawEmptyRadioButton,
  drawIconOnDisc,
  drawLetterOnDisc,
  drawPill,
  drawSelectedRadioButton,
  drawSliderButton,
  drawTickedCheckBox,
} from "./controlArtwork.ts";
import { emptyBag, emptyVoucher } from "./emptyStateArtwork.ts";
import { drawMonogram, drawMonogramOnDisc, drawWordmark } from "./logoArtwork.ts";
import { drawBrandLogoOnColor, drawBrandLogoOnWhite, drawIconOnWhiteCard } from "./paymentArtwork.ts";
import { diamondCard, diamondTier, gem, redCard, redTier, rewardCoin } from "./tierArtwork.ts";

const { Black, Hex, White } = appColor;
const [red, green, grey] = [Hex.HexEB0029, Hex.Hex11B443, Hex.Hex909090];
const [orange, gold] = [Hex.HexFB9E0D, Hex.HexF7B500];
const activeTabColor = Hex.HexE1001E;

const storeLocation = drawOutlineIcon(() => MapPin);
const greyStar = drawFilledIcon(() => Star, { color: Hex.HexDCDCDC });
const facebookLetter: Artwork = {
  ...createArtwork(24, 24, () => [drawLettering("letterF")], [4, 4, 24, 24]),
  color: White,
};
const googleLetter: Artwork = { ...createArtwork(24, 24, () => [drawLettering("letterG")]), color: "#4285F4" };

/** Chevrons use only half of the icon's 24 × 24 grid, so the rest is cut off. */
const chevronViewBoxes = { wide: "4 8 16 8", high: "8 4 8 16" };

function drawChevron(icon: IconSource, orientation: keyof typeof chevronViewBoxes, color: string = Black): Artwork {
  const [width, height] = orientation === "wide" ? [16, 8] : [8, 16];
  return {
    ...drawOutlineIcon(icon, { color, strokeWidth: 1.8 }),
    width,
    height,
    viewBox: chevronViewBoxes[orientation],
  };
}

/** Shown when the cart already contains the product. */
const bagWithTick: Artwork = {
  ...drawOutlineIcon(() => ShoppingBag),
  shapes: () => [...ShoppingBag.node.slice(1), ["path", { d: "m9 13.5 2.2 2.2 4-4.2" }]],
};

export const iconArtwork = {
  ArrowUp: drawOutlineIcon(() => ArrowUp, { size: 16, color: White, strokeWidth: 2, trim: 3 }),
  DiamondCard: diamondCard,
  NewRewardsCard: redCard,
  LogoSVG: drawWordmark(red),
  PersonSVG: drawOutlineIcon(() => UserRound),
  ShippingSVG: drawOutlineIcon(() => Truck),
  StoreLocatorSVG: storeLocation,
  ChatMessageSVG: drawOutlineIcon(() => MessageSquareText),
  FavouriteSVG: drawOutlineIcon(() => Heart),
  FavouriteActiveSVG: drawFilledIcon(() => Heart, { color: red }),
  ShoppingCartSVG: drawOutlineIcon(() => ShoppingCart),
  ChevronRightSVG: drawChevron(() => ChevronRight, "high"),
  ChevronRightWhiteSVG: drawChevron(() => ChevronRight, "high", White),
  StoreLocationSVG: storeLocation,
  SettingSVG: drawOutlineIcon(() => Settings),
  LiveChatSVG: drawOutlineIcon(() => MessageCircleMore),
  diamondSVG: drawOutlineIcon(() => Gem),
  HelpCenterSVG: drawOutlineIcon(() => CircleQuestionMark),
  FacebookSVG: facebookLetter,
  FacebookIcon: drawLetterOnDisc(Black, "letterF"),
  GoogleSVG: googleLetter,
  SearchSVG: drawOutlineIcon(() => Search, { size: 20, color: grey }),
  CartEmptyIconSVG: emptyBag,
  ChartImageSVG: drawOutlineIcon(() => Shirt, { size: 20 }),
  SearchIcon: drawOutlineIcon(() => Search, { size: 20, color: grey }),
  MagnifyingGlass: drawOutlineIcon(() => Search, { size: 20, color: grey }),
  CartDeleteIconSVG: drawOutlineIcon(() => Trash, { size: 20 }),
  CartPlusIconSVG: drawOutlineIcon(() => Plus, { size: 16, strokeWidth: 2, trim: 3 }),
  CartMinusIconSVG: drawOutlineIcon(() => Minus, { size: 16, strokeWidth: 2, trim: 3 }),
  CartVoucherIconSVG: drawOutlineIcon(() => TicketPercent),
  CartNavigationIconSVG: drawOutlineIcon(() => X, { trim: 2 }),
  VoucherCheckIconSVG: drawFilledIcon(() => CircleCheck, { size: 20, color: green, whiteLineIndexes: [1] }),
  CartVoucherGreenIconSVG: drawOutlineIcon(() => TicketPercent, { color: green }),
  WishListHeartSVG: drawOutlineIcon(() => Heart, { size: 20, color: red }),
  prodLimitOfferSVG: drawOutlineIcon(() => Timer, { size: 20, color: red }),
  sort: drawOutlineIcon(() => ArrowDownUp, { size: 20 }),
  filter: drawOutlineIcon(() => SlidersHorizontal, { size: 20 }),
  X: drawOutlineIcon(() => X, { trim: 2 }),
  KategoriIcon: drawOutlineIcon(() => LayoutGrid, { size: 20, color: grey }),
  BrandIcon: drawOutlineIcon(() => BadgeCheck, { size: 20, color: grey }),
  WarnaIcon: drawOutlineIcon(() => Palette, { size: 20, color: grey }),
  UkuranIcon: drawOutlineIcon(() => Ruler, { size: 20, color: grey }),
  HargaIcon: drawOutlineIcon(() => Banknote, { size: 20, color: grey }),
  KategoriBlackIcon: drawOutlineIcon(() => LayoutGrid, { size: 20 }),
  BrandBlackIcon: drawOutlineIcon(() => BadgeCheck, { size: 20 }),
  WarnaBlackIcon: drawOutlineIcon(() => Palette, { size: 20 }),
  UkuranBlackIcon: drawOutlineIcon(() => Ruler, { size: 20 }),
  HargaBlackIcon: drawOutlineIcon(() => Banknote, { size: 20 }),
  CaretRight: drawOutlineIcon(() => ChevronRight, { size: 16, strokeWidth: 2, trim: 3 }),
  WhiteCheck: drawOutlineIcon(() => CircleCheck, { color: White }),
  EmptyCoupon: emptyVoucher,
  ShoppingBagSVG: drawOutlineIcon(() => ShoppingBag),
  NextWithBoxSVG: drawSliderButton(() => ChevronRight),
  PreWithBoxSVG: drawSliderButton(() => ChevronLeft),
  EyeOffSVG: drawOutlineIcon(() => EyeOff, { size: 20, color: grey }),
  EyeOnSVG: drawOutlineIcon(() => Eye, { size: 20, color: grey }),
  QrCodeSVG: drawOutlineIcon(() => QrCode),
  CancelSVG: drawOutlineIcon(() => X, { size: 20, trim: 3 }),
  DrawerClose: drawOutlineIcon(() => X, { trim: 2 }),
  DrawerPlus: drawOutlineIcon(() => Plus, { size: 20, trim: 2 }),
  DrawerMinus: drawOutlineIcon(() => Minus, { size: 20, trim: 2 }),
  Storefront: drawOutlineIcon(() => Store, { size: 32 }),
  Headset: drawOutlineIcon(() => Headset, { size: 32 }),
  TruckImg: drawOutlineIcon(() => Truck, { size: 32 }),
  HomeImg: drawOutlineIcon(() => Building, { size: 32 }),
  DiamondImg: diamondTier,
  Red: redTier,
  UserMasuk: drawOutlineIcon(() => CircleUserRound, { size: 32 }),
  BellSVG: drawOutlineIcon(() => Bell),
  RefreshSVG: drawOutlineIcon(() => RefreshCw, { size: 20 }),
  ReturnRefundSVG: drawOutlineIcon(() => HandCoins),
  SearchGraySVG: drawOutlineIcon(() => Search, { size: 20, color: grey }),
  ChevronLeftSVG: drawChevron(() => ChevronLeft, "high"),
  LogoGray: drawWordmark(Hex.HexBFBFBF),
  ChevronDownSVG: drawChevron(() => ChevronDown, "wide"),
  ChevronUpSVG: drawChevron(() => ChevronUp, "wide"),
  PointInformationSVG: drawOutlineIcon(() => Info, { size: 16, color: grey, trim: 1 }),
  WaitingPaymentSVG: drawOutlineIcon(() => Wallet),
  VisaIcon: drawBrandLogoOnWhite("visa"),
  MasterCardIcon: drawBrandLogoOnWhite("mastercard"),
  AmexIcon: drawBrandLogoOnWhite("amex"),
  jcbSVG: drawBrandLogoOnWhite("jcb"),
  GuestOrderSVG: drawOutlineIcon(() => PackageSearch),
  CartActiveSVG: drawFilledIcon(() => ShoppingBag, { color: activeTabColor, whiteLineIndexes: [0, 1] }),
  CartInactiveSVG: drawOutlineIcon(() => ShoppingBag),
  FacebookIconSVG: drawLetterOnDisc("#1877F2", "letterF"),
  whatsappIconSVG: drawIconOnDisc("#25D366", () => Phone),
  twitterIconSVG: drawLetterOnDisc(Black, "letterX"),
  MessageIconSVG: drawIconOnDisc(Hex.Hex47486F, () => Mail),
  CopyLinkIconSVG: drawOutlineIcon(() => Copy, { size: 16 }),
  instagramIconSVG: drawIconOnDisc("#D6249F", () => Camera),
  HomeSVG: drawFilledIcon(() => House, { color: activeTabColor, whiteLineIndexes: [0] }),
  IconArrow: drawOutlineIcon(() => ArrowRight, { size: 16, strokeWidth: 2, trim: 3 }),
  FireIcon: drawFilledIcon(() => Flame, { color: red, size: 20 }),
  HomeInactiveSVG: drawOutlineIcon(() => House),
  TagSVG: drawFilledIcon(() => Tag, { color: activeTabColor, whiteLineIndexes: [1] }),
  TagInactiveSVG: drawOutlineIcon(() => Tag),
  BrightnessSVG: drawFilledIcon(() => Sun, { color: activeTabColor }),
  BrightnessInactiveSVG: drawOutlineIcon(() => Sun),
  CatalogSVG: drawFilledIcon(() => LayoutGrid, { color: activeTabColor }),
  CatalogInactiveSVG: drawOutlineIcon(() => LayoutGrid),
  MoreSVG: drawFilledIcon(() => CircleEllipsis, { color: activeTabColor, whiteLineIndexes: [1, 2, 3] }),
  MoreInactiveSVG: drawOutlineIcon(() => CircleEllipsis),
  LiveChatHomeSVG: drawIconOnDisc(red, () => MessageCircleMore),
  RewardSVG: drawOutlineIcon(() => Gift),
  RewardIMG: rewardCoin,
  sideMenuSVG: drawOutlineIcon(() => Menu),
  sideMenuListSVG: drawOutlineIcon(() => TextAlignStart),
  RedCard: redCard,
  SearchCatalogSVG: drawOutlineIcon(() => Search),
  ClockSVG: drawOutlineIcon(() => Clock),
  ClockGraySVG: drawOutlineIcon(() => Clock, { size: 20, color: grey }),
  GiftSVG: drawOutlineIcon(() => Gift),
  PackageSVG: drawOutlineIcon(() => Package),
  HeartSVG: drawOutlineIcon(() => Heart),
  HeartSelectedSVG: drawFilledIcon(() => Heart, { color: red }),
  HeartSelected: drawFilledIcon(() => Heart, { color: red }),
  TruckSVG: drawOutlineIcon(() => Truck),
  XQuareSVG: drawOutlineIcon(() => SquareX),
  LogoKelvantiWhiteSVG: drawMonogram(White),
  SettingsSVG: drawOutlineIcon(() => Settings2),
  MessageCircleSVG: drawOutlineIcon(() => MessageCircle),
  HelpCircleSVG: drawOutlineIcon(() => CircleQuestionMark, { size: 20 }),
  UsersSVG: drawOutlineIcon(() => UserRound),
  ActiveUsersSVG: drawFilledIcon(() => UserRound, { color: activeTabColor }),
  BookSVG: drawOutlineIcon(() => BookUser),
  CreditCardSVG: drawOutlineIcon(() => CreditCard),
  LockSVG: drawOutlineIcon(() => LockKeyhole),
  MailSVG: drawOutlineIcon(() => Mail),
  DeleteSVG: drawOutlineIcon(() => Trash, { size: 20 }),
  cartShipIcon: drawOutlineIcon(() => Truck, { color: orange }),
  CancelOrderSVG: drawOutlineIcon(() => PackageX),
  StarSVG: drawOutlineIcon(() => Star),
  ClickCollectSVG: drawOutlineIcon(() => PackageCheck),
  ShareSVG: drawOutlineIcon(() => Share2),
  Youtube: drawIconOnDisc(Black, () => Play, White),
  Twitter: drawLetterOnDisc(Black, "letterX"),
  HighlightSelectedSVG: drawPill(20, 3, activeTabColor),
  CheckCircleSVG: drawFilledIcon(() => CircleCheck, { color: green, whiteLineIndexes: [1] }),
  PlusIconSVG: drawOutlineIcon(() => Plus, { size: 20, trim: 2 }),
  MinusIconSVG: drawOutlineIcon(() => Minus, { size: 20, trim: 2 }),
  ScrollSVG: drawOutlineIcon(() => ScrollText),
  NavigationSVG: drawOutlineIcon(() => Navigation, { size: 20 }),
  PhoneSVG: drawOutlineIcon(() => Phone, { size: 20 }),
  AddSVG: drawOutlineIcon(() => Plus, { size: 20, trim: 2 }),
  RemoveSVG: drawOutlineIcon(() => Trash),
  DiamondSVG: gem,
  CrownSVG: drawFilledIcon(() => Crown, { color: gold }),
  StarReviewSVG: drawFilledIcon(() => Star, { color: gold }),
  CheckSVG: drawOutlineIcon(() => Check, { size: 16, strokeWidth: 2.4, trim: 2 }),
  EmptyCheck: drawEmptyCheckBox(),
  BlackCheck: drawTickedCheckBox(),
  filterEmptyCheck: drawEmptyCheckBox(),
  filterBlackCheck: drawTickedCheckBox(),
  RadioCheck: drawSelectedRadioButton(),
  RadioEmpty: drawEmptyRadioButton(),
  MinusCheckBox: drawFilledIcon(() => SquareMinus, { size: 20, whiteLineIndexes: [1] }),
  StarReviewGraySVG: greyStar,
  StarReviewBlackSVG: greyStar,
  XSVG: drawOutlineIcon(() => X, { size: 20, trim: 3 }),
  crossIcon: drawOutlineIcon(() => X, { size: 16, trim: 3 }),
  BlackStar: drawFilledIcon(() => Star, { size: 16, trim: 1 }),
  Nobu: drawBrandLogoOnWhite("nobu"),
  Cimbniaga: drawBrandLogoOnWhite("cimb"),
  BankBri: drawBrandLogoOnWhite("bri"),
  Bni: drawBrandLogoOnWhite("bni"),
  LocationLogoSVG: drawFilledIcon(() => MapPin, { color: red, whiteLineIndexes: [1] }),
  PencilLine: drawOutlineIcon(() => PencilLine, { size: 20 }),
  TrashCan: drawOutlineIcon(() => Trash, { size: 20 }),
  PromoVoucherGreen: drawOutlineIcon(() => TicketPercent, { color: green }),
  PromoVoucherBlack: drawOutlineIcon(() => TicketPercent),
  TickIconSVG: drawOutlineIcon(() => Check, { size: 20, color: green, strokeWidth: 2, trim: 2 }),
  LogoNewSVG: drawMonogramOnDisc(20),
  CopySVG: drawOutlineIcon(() => Copy, { size: 16 }),
  InformationSVG: drawOutlineIcon(() => Info, { size: 20 }),
  yellowInfoSVG: drawFilledIcon(() => Info, { size: 20, color: orange, whiteLineIndexes: [1, 2] }),
  BNISVG: drawBrandLogoOnWhite("bni"),
  Information: drawOutlineIcon(() => Info, { size: 20, color: grey }),
  NobuSVG: drawBrandLogoOnWhite("nobu"),
  CIMBSVG: drawBrandLogoOnWhite("cimb"),
  BRISVG: drawBrandLogoOnWhite("bri"),
  BNINewSVG: drawBrandLogoOnWhite("bni"),
  RadioButton: drawSelectedRadioButton(),
  NobuNewSVG: drawBrandLogoOnWhite("nobu"),
  CIMBNewSVG: drawBrandLogoOnWhite("cimb"),
  BRINewSVG: drawBrandLogoOnWhite("bri"),
  FilledInfoSVG: drawFilledIcon(() => Info, { size: 16, color: grey, whiteLineIndexes: [1, 2], trim: 1 }),
  SecureIconSVG: drawOutlineIcon(() => LockKeyhole, { size: 20, color: green }),
  iconSuccessSVG: drawOutlineIcon(() => CircleCheck, { color: green }),
  DangerIconSVG: drawFilledIcon(() => TriangleAlert, { color: red, whiteLineIndexes: [1, 2] }),
  CorpSiteSVG: drawOutlineIcon(() => Building),
  ArticleSVG: drawOutlineIcon(() => FileText),
  ClipboardTextSVG: drawOutlineIcon(() => ClipboardList),
  SearchBlackIcon: drawOutlineIcon(() => Search, { size: 20 }),
  LocationBlack: drawOutlineIcon(() => MapPin),
  StoreDirectionIcon: drawOutlineIcon(() => Navigation),
  StoreShareIcon: drawOutlineIcon(() => Share2),
  GopayWallet: drawBrandLogoOnColor("gopay"),
  OvoWallet: drawBrandLogoOnColor("ovo"),
  CardIcon: drawIconOnWhiteCard(() => CreditCard),
  GopayWalletDetail: drawBrandLogoOnColor("gopay"),
  loyaltyPoints: rewardCoin,
  ProductListingBannerSVG: drawOutlineIcon(() => LayoutList),
  ProductPlusSVG: drawOutlineIcon(() => Plus, { size: 16, trim: 3 }),
  ProductMinusSVG: drawOutlineIcon(() => Minus, { size: 16, trim: 3 }),
  NewHeart: drawOutlineIcon(() => Heart, { size: 20 }),
  Union: drawOutlineIcon(() => Plus, { size: 16, strokeWidth: 2, trim: 3 }),
  Minus: drawOutlineIcon(() => Minus, { size: 16, strokeWidth: 2, trim: 3 }),
  Kredivo: drawBrandLogoOnWhite("kredivo"),
  Kelvanti: drawWordmark(Black),
  Recommend: drawOutlineIcon(() => ThumbsUp),
  ShoppingBags: drawOutlineIcon(() => ShoppingBag),
  RightArr: drawOutlineIcon(() => ArrowRight, { size: 20 }),
  Ruler: drawOutlineIcon(() => Ruler, { size: 20 }),
  SizeDi: drawOutlineIcon(() => RulerDimensionLine, { size: 20 }),
  CloseWhite: drawOutlineIcon(() => X, { color: White, trim: 2 }),
  Info: drawOutlineIcon(() => Info, { size: 20 }),
  InfoArrow: drawOutlineIcon(() => CircleArrowRight, { size: 20 }),
  NewClock: drawOutlineIcon(() => Clock, { size: 20 }),
  Mask: drawOutlineIcon(() => VenetianMask),
  CartBag: bagWithTick,
  Filtercross: drawOutlineIcon(() => X, { size: 12, strokeWidth: 2, trim: 4 }),
  DwnArrow: drawOutlineIcon(() => ArrowDown, { size: 20 }),
  UArrow: drawOutlineIcon(() => ArrowUp, { size: 20 }),
  UDArrow: drawOutlineIcon(() => ArrowDownUp),
  NewFilter: drawOutlineIcon(() => SlidersHorizontal),
  CheckCircles: drawFilledIcon(() => CircleCheck, { whiteLineIndexes: [1] }),
  Framebar: drawPill(48, 4, Hex.HexD4D5D9),
};
