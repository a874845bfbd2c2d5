import { __iconData as CreditCard } from "lucide-react-native/icons/credit-card";
import { __iconData as HandCoins } from "lucide-react-native/icons/hand-coins";
import { __iconData as Landmark } from "lucide-react-native/icons/landmark";
import { __iconData as TicketX } from "lucide-react-native/icons/ticket-x";
import { type Artwork, createOutlineIcon } from "./artwork/Artwork";
import { iconArtwork } from "./artwork/iconArtwork";
import { createBrandLogoOnColor, createBrandLogoOnWhite, createIconLogo } from "./artwork/paymentArtwork";
import { createDrawing, type Drawing } from "./Drawing";
import { pictures } from "./pictures";

function createDrawings<Table extends Record<string, Artwork>>(table: Table) {
  const entries = Object.entries(table).map(([key, artwork]) => [key, createDrawing(artwork)]);
  return Object.fromEntries(entries) as { readonly [Key in keyof Table]: Drawing };
}

export const appImage = {
  ...pictures,
  Icons: { ...pictures.Icons, ...createDrawings(iconArtwork) },
  Promo: { ...pictures.Promo, ...createDrawings({ IconHiddenPromo: createOutlineIcon(() => TicketX) }) },
  PaymentMethod: {
    ...pictures.PaymentMethod,
    ...createDrawings({
      OVOIcon: createBrandLogoOnColor("ovo"),
      VisaIcon: createBrandLogoOnColor("visa"),
      MasterCardIcon: createBrandLogoOnColor("mastercard"),
      JCBIcon: createBrandLogoOnColor("jcb"),
      AmexIcon: createBrandLogoOnColor("amex"),
      BCAPayIcon: createBrandLogoOnWhite("klikpay"),
      PrimaIcon: createBrandLogoOnWhite("prima"),
      QRISIcon: createBrandLogoOnWhite("qris"),
      BankTransferIcon: createIconLogo(() => Landmark),
      CODIcon: createIconLogo(() => HandCoins),
      IndoMaretIcon: createBrandLogoOnWhite("indomaret"),
      KredivoIcon: createBrandLogoOnColor("kredivo"),
      NewGeneralSVG: createIconLogo(() => CreditCard),
      AtomeIcon: createBrandLogoOnColor("atome"),
      GopayIcon: createBrandLogoOnColor("gopay"),
      OvoLinkPaymentIcon: createBrandLogoOnColor("ovo"),
      ShopeeIcon: createBrandLogoOnColor("shopeePay"),
    }),
  },
} as const;
