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
import { type Artwork, filled, type Icon, lettering, line, mark } from "./Artwork.ts";
import {
  chosenRadio,
  emptyCheckBox,
  emptyRadio,
  iconDisc,
  letterDisc,
  pill,
  sliderButton,
  tickedCheckBox,
} from "./controlArtwork.ts";
import { emptyBag, emptyVoucher } from "./emptyArtwork.ts";
import { monogram, monogramDisc, wordMark } from "./logoArtwork.ts";
import { brandMark, iconMark, nameMark } from "./paymentArtwork.ts";
import { diamondCard, diamondTier, gem, redCard, redTier, rewardCoin } from "./tierArtwork.ts";

const { Black, Hex, White } = appColor;
const [red, green, grey] = [Hex.HexEB0029, Hex.Hex11B443, Hex.Hex909090];
const [orange, gold] = [Hex.HexFB9E0D, Hex.HexF7B500];
const activeTab = Hex.HexE1001E;

const storeLocation = line(() => MapPin);
const greyStar = filled(() => Star, { color: Hex.HexDCDCDC });
const facebookLetter: Artwork = { ...mark(24, 24, () => [lettering("letterF")], [4, 4, 24, 24]), color: White };
const googleLetter: Artwork = { ...mark(24, 24, () => [lettering("letterG")]), color: "#4285F4" };

/** Direction marks stand in a space as narrow as they are. */
const boxes = { wide: "4 8 16 8", high: "8 4 8 16" };

function chevron(icon: Icon, direction: keyof typeof boxes, color: string = Black): Artwork {
  const [width, height] = direction === "wide" ? [16, 8] : [8, 16];
  return { ...line(icon, { color, strokeWidth: 1.8 }), width, height, box: boxes[direction] };
}

/** The bag that already holds the product. */
const bagWithTick: Artwork = {
  ...line(() => ShoppingBag),
  shapes: () => [...ShoppingBag.node.slice(1), ["path", { d: "m9 13.5 2.2 2.2 4-4.2" }]],
};

export const iconArtwork = {
  ArrowUp: line(() => ArrowUp, { size: 16, color: White, strokeWidth: 2, trim: 3 }),
  DiamondCard: diamondCard,
  NewRewardsCard: redCard,
  LogoSVG: wordMark(red),
  PersonSVG: line(() => UserRound),
  ShippingSVG: line(() => Truck),
  StoreLocatorSVG: storeLocation,
  ChatMessageSVG: line(() => MessageSquareText),
  FavouriteSVG: line(() => Heart),
  FavouriteActiveSVG: filled(() => Heart, { color: red }),
  ShoppingCartSVG: line(() => ShoppingCart),
  ChevronRightSVG: chevron(() => ChevronRight, "high"),
  ChevronRightWhiteSVG: chevron(() => ChevronRight, "high", White),
  StoreLocationSVG: storeLocation,
  SettingSVG: line(() => Settings),
  LiveChatSVG: line(() => MessageCircleMore),
  diamondSVG: line(() => Gem),
  HelpCenterSVG: line(() => CircleQuestionMark),
  FacebookSVG: facebookLetter,
  FacebookIcon: letterDisc(Black, "letterF"),
  GoogleSVG: googleLetter,
  SearchSVG: line(() => Search, { size: 20, color: grey }),
  CartEmptyIconSVG: emptyBag,
  ChartImageSVG: line(() => Shirt, { size: 20 }),
  SearchIcon: line(() => Search, { size: 20, color: grey }),
  MagnifyingGlass: line(() => Search, { size: 20, color: grey }),
  CartDeleteIconSVG: line(() => Trash, { size: 20 }),
  CartPlusIconSVG: line(() => Plus, { size: 16, strokeWidth: 2, trim: 3 }),
  CartMinusIconSVG: line(() => Minus, { size: 16, strokeWidth: 2, trim: 3 }),
  CartVoucherIconSVG: line(() => TicketPercent),
  CartNavigationIconSVG: line(() => X, { trim: 2 }),
  VoucherCheckIconSVG: filled(() => CircleCheck, { size: 20, color: green, details: [1] }),
  CartVoucherGreenIconSVG: line(() => TicketPercent, { color: green }),
  WishListHeartSVG: line(() => Heart, { size: 20, color: red }),
  prodLimitOfferSVG: line(() => Timer, { size: 20, color: red }),
  sort: line(() => ArrowDownUp, { size: 20 }),
  filter: line(() => SlidersHorizontal, { size: 20 }),
  X: line(() => X, { trim: 2 }),
  KategoriIcon: line(() => LayoutGrid, { size: 20, color: grey }),
  BrandIcon: line(() => BadgeCheck, { size: 20, color: grey }),
  WarnaIcon: line(() => Palette, { size: 20, color: grey }),
  UkuranIcon: line(() => Ruler, { size: 20, color: grey }),
  HargaIcon: line(() => Banknote, { size: 20, color: grey }),
  KategoriBlackIcon: line(() => LayoutGrid, { size: 20 }),
  BrandBlackIcon: line(() => BadgeCheck, { size: 20 }),
  WarnaBlackIcon: line(() => Palette, { size: 20 }),
  UkuranBlackIcon: line(() => Ruler, { size: 20 }),
  HargaBlackIcon: line(() => Banknote, { size: 20 }),
  CaretRight: line(() => ChevronRight, { size: 16, strokeWidth: 2, trim: 3 }),
  WhiteCheck: line(() => CircleCheck, { color: White }),
  EmptyCoupon: emptyVoucher,
  ShoppingBagSVG: line(() => ShoppingBag),
  NextWithBoxSVG: sliderButton(() => ChevronRight),
  PreWithBoxSVG: sliderButton(() => ChevronLeft),
  EyeOffSVG: line(() => EyeOff, { size: 20, color: grey }),
  EyeOnSVG: line(() => Eye, { size: 20, color: grey }),
  QrCodeSVG: line(() => QrCode),
  CancelSVG: line(() => X, { size: 20, trim: 3 }),
  DrawerClose: line(() => X, { trim: 2 }),
  DrawerPlus: line(() => Plus, { size: 20, trim: 2 }),
  DrawerMinus: line(() => Minus, { size: 20, trim: 2 }),
  Storefront: line(() => Store, { size: 32 }),
  Headset: line(() => Headset, { size: 32 }),
  TruckImg: line(() => Truck, { size: 32 }),
  HomeImg: line(() => Building, { size: 32 }),
  DiamondImg: diamondTier,
  Red: redTier,
  UserMasuk: line(() => CircleUserRound, { size: 32 }),
  BellSVG: line(() => Bell),
  RefreshSVG: line(() => RefreshCw, { size: 20 }),
  ReturnRefundSVG: line(() => HandCoins),
  SearchGraySVG: line(() => Search, { size: 20, color: grey }),
  ChevronLeftSVG: chevron(() => ChevronLeft, "high"),
  LogoGray: wordMark(Hex.HexBFBFBF),
  ChevronDownSVG: chevron(() => ChevronDown, "wide"),
  ChevronUpSVG: chevron(() => ChevronUp, "wide"),
  PointInformationSVG: line(() => Info, { size: 16, color: grey, trim: 1 }),
  WaitingPaymentSVG: line(() => Wallet),
  VisaIcon: nameMark("visa"),
  MasterCardIcon: nameMark("mastercard"),
  AmexIcon: nameMark("amex"),
  jcbSVG: nameMark("jcb"),
  GuestOrderSVG: line(() => PackageSearch),
  CartActiveSVG: filled(() => ShoppingBag, { color: activeTab, details: [0, 1] }),
  CartInactiveSVG: line(() => ShoppingBag),
  FacebookIconSVG: letterDisc("#1877F2", "letterF"),
  whatsappIconSVG: iconDisc("#25D366", () => Phone),
  twitterIconSVG: letterDisc(Black, "letterX"),
  MessageIconSVG: iconDisc(Hex.Hex47486F, () => Mail),
  CopyLinkIconSVG: line(() => Copy, { size: 16 }),
  instagramIconSVG: iconDisc("#D6249F", () => Camera),
  HomeSVG: filled(() => House, { color: activeTab, details: [0] }),
  IconArrow: line(() => ArrowRight, { size: 16, strokeWidth: 2, trim: 3 }),
  FireIcon: filled(() => Flame, { color: red, size: 20 }),
  HomeInactiveSVG: line(() => House),
  TagSVG: filled(() => Tag, { color: activeTab, details: [1] }),
  TagInactiveSVG: line(() => Tag),
  BrightnessSVG: filled(() => Sun, { color: activeTab }),
  BrightnessInactiveSVG: line(() => Sun),
  CatalogSVG: filled(() => LayoutGrid, { color: activeTab }),
  CatalogInactiveSVG: line(() => LayoutGrid),
  MoreSVG: filled(() => CircleEllipsis, { color: activeTab, details: [1, 2, 3] }),
  MoreInactiveSVG: line(() => CircleEllipsis),
  LiveChatHomeSVG: iconDisc(red, () => MessageCircleMore),
  RewardSVG: line(() => Gift),
  RewardIMG: rewardCoin(32),
  sideMenuSVG: line(() => Menu),
  sideMenuListSVG: line(() => TextAlignStart),
  RedCard: redCard,
  SearchCatalogSVG: line(() => Search),
  ClockSVG: line(() => Clock),
  ClockGraySVG: line(() => Clock, { size: 20, color: grey }),
  GiftSVG: line(() => Gift),
  PackageSVG: line(() => Package),
  HeartSVG: line(() => Heart),
  HeartSelectedSVG: filled(() => Heart, { color: red }),
  HeartSelected: filled(() => Heart, { color: red }),
  TruckSVG: line(() => Truck),
  XQuareSVG: line(() => SquareX),
  LogoKelvantiWhiteSVG: monogram(White),
  SettingsSVG: line(() => Settings2),
  MessageCircleSVG: line(() => MessageCircle),
  HelpCircleSVG: line(() => CircleQuestionMark, { size: 20 }),
  UsersSVG: line(() => UserRound),
  ActiveUsersSVG: filled(() => UserRound, { color: activeTab }),
  BookSVG: line(() => BookUser),
  CreditCardSVG: line(() => CreditCard),
  LockSVG: line(() => LockKeyhole),
  MailSVG: line(() => Mail),
  DeleteSVG: line(() => Trash, { size: 20 }),
  cartShipIcon: line(() => Truck, { color: orange }),
  CancelOrderSVG: line(() => PackageX),
  StarSVG: line(() => Star),
  ClickCollectSVG: line(() => PackageCheck),
  ShareSVG: line(() => Share2),
  Youtube: iconDisc(Black, () => Play, White),
  Twitter: letterDisc(Black, "letterX"),
  HighlightSelectedSVG: pill(20, 3, activeTab),
  CheckCircleSVG: filled(() => CircleCheck, { color: green, details: [1] }),
  PlusIconSVG: line(() => Plus, { size: 20, trim: 2 }),
  MinusIconSVG: line(() => Minus, { size: 20, trim: 2 }),
  ScrollSVG: line(() => ScrollText),
  NavigationSVG: line(() => Navigation, { size: 20 }),
  PhoneSVG: line(() => Phone, { size: 20 }),
  AddSVG: line(() => Plus, { size: 20, trim: 2 }),
  RemoveSVG: line(() => Trash),
  DiamondSVG: gem,
  CrownSVG: filled(() => Crown, { color: gold }),
  StarReviewSVG: filled(() => Star, { color: gold }),
  CheckSVG: line(() => Check, { size: 16, strokeWidth: 2.4, trim: 2 }),
  EmptyCheck: emptyCheckBox(),
  BlackCheck: tickedCheckBox(),
  filterEmptyCheck: emptyCheckBox(),
  filterBlackCheck: tickedCheckBox(),
  RadioCheck: chosenRadio(),
  RadioEmpty: emptyRadio(),
  MinusCheckBox: filled(() => SquareMinus, { size: 20, details: [1] }),
  StarReviewGraySVG: greyStar,
  StarReviewBlackSVG: greyStar,
  XSVG: line(() => X, { size: 20, trim: 3 }),
  crossIcon: line(() => X, { size: 16, trim: 3 }),
  BlackStar: filled(() => Star, { size: 16, trim: 1 }),
  Nobu: nameMark("nobu"),
  Cimbniaga: nameMark("cimb"),
  BankBri: nameMark("bri"),
  Bni: nameMark("bni"),
  LocationLogoSVG: filled(() => MapPin, { color: red, details: [1] }),
  PencilLine: line(() => PencilLine, { size: 20 }),
  TrashCan: line(() => Trash, { size: 20 }),
  PromoVoucherGreen: line(() => TicketPercent, { color: green }),
  PromoVoucherBlack: line(() => TicketPercent),
  TickIconSVG: line(() => Check, { size: 20, color: green, strokeWidth: 2, trim: 2 }),
  LogoNewSVG: monogramDisc(20),
  CopySVG: line(() => Copy, { size: 16 }),
  InformationSVG: line(() => Info, { size: 20 }),
  yellowInfoSVG: filled(() => Info, { size: 20, color: orange, details: [1, 2] }),
  BNISVG: nameMark("bni"),
  Information: line(() => Info, { size: 20, color: grey }),
  NobuSVG: nameMark("nobu"),
  CIMBSVG: nameMark("cimb"),
  BRISVG: nameMark("bri"),
  BNINewSVG: nameMark("bni"),
  RadioButton: chosenRadio(),
  NobuNewSVG: nameMark("nobu"),
  CIMBNewSVG: nameMark("cimb"),
  BRINewSVG: nameMark("bri"),
  FilledInfoSVG: filled(() => Info, { size: 16, color: grey, details: [1, 2], trim: 1 }),
  SecureIconSVG: line(() => LockKeyhole, { size: 20, color: green }),
  iconSuccessSVG: line(() => CircleCheck, { color: green }),
  DangerIconSVG: filled(() => TriangleAlert, { color: red, details: [1, 2] }),
  CorpSiteSVG: line(() => Building),
  ArticleSVG: line(() => FileText),
  ClipboardTextSVG: line(() => ClipboardList),
  SearchBlackIcon: line(() => Search, { size: 20 }),
  LocationBlack: line(() => MapPin),
  StoreDirectionIcon: line(() => Navigation),
  StoreShareIcon: line(() => Share2),
  GopayWallet: brandMark("gopay"),
  OvoWallet: brandMark("ovo"),
  CardIcon: iconMark(() => CreditCard),
  GopayWalletDetail: brandMark("gopay"),
  loyaltyPoints: rewardCoin(32),
  ProductListingBannerSVG: line(() => LayoutList),
  ProductPlusSVG: line(() => Plus, { size: 16, trim: 3 }),
  ProductMinusSVG: line(() => Minus, { size: 16, trim: 3 }),
  NewHeart: line(() => Heart, { size: 20 }),
  Union: line(() => Plus, { size: 16, strokeWidth: 2, trim: 3 }),
  Minus: line(() => Minus, { size: 16, strokeWidth: 2, trim: 3 }),
  Kredivo: nameMark("kredivo"),
  Kelvanti: wordMark(Black),
  Recommend: line(() => ThumbsUp),
  ShoppingBags: line(() => ShoppingBag),
  RightArr: line(() => ArrowRight, { size: 20 }),
  Ruler: line(() => Ruler, { size: 20 }),
  SizeDi: line(() => RulerDimensionLine, { size: 20 }),
  CloseWhite: line(() => X, { color: White, trim: 2 }),
  Info: line(() => Info, { size: 20 }),
  InfoArrow: line(() => CircleArrowRight, { size: 20 }),
  NewClock: line(() => Clock, { size: 20 }),
  Mask: line(() => VenetianMask),
  CartBag: bagWithTick,
  Filtercross: line(() => X, { size: 12, strokeWidth: 2, trim: 4 }),
  DwnArrow: line(() => ArrowDown, { size: 20 }),
  UArrow: line(() => ArrowUp, { size: 20 }),
  UDArrow: line(() => ArrowDownUp),
  NewFilter: line(() => SlidersHorizontal),
  CheckCircles: filled(() => CircleCheck, { details: [1] }),
  Framebar: pill(48, 4, Hex.HexD4D5D9),
};
