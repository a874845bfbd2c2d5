import { __iconData as CreditCard } from "lucide-react-native/icons/credit-card";
import { __iconData as HandCoins } from "lucide-react-native/icons/hand-coins";
import { __iconData as Landmark } from "lucide-react-native/icons/landmark";
import { __iconData as TicketX } from "lucide-react-native/icons/ticket-x";
import { type Artwork, drawOutlineIcon } from "./artwork/Artwork";
import { iconArtwork } from "./artwork/iconArtwork";
import { drawBrandLogoOnColor, drawBrandLogoOnWhite, drawIconOnWhiteCard } from "./artwork/paymentArtwork";
import { createDrawingComponent, type Drawing } from "./Drawing";
import { pictures } from "./pictures";

function createDrawingComponents<Table extends Record<string, Artwork>>(table: Table) {
  const entries = Object.entries(table).map(([key, artwork]) => [key, createDrawingComponent(artwork)]);
  return Object.fromEntries(entries) as { readonly [Key in keyof Table]: Drawing };
}

export const appImage = {
  ...pictures,
  Icons: { ...pictures.Icons, ...createDrawingComponents(iconArtwork) },
  Promo: { ...pictures.Promo, ...createDrawingComponents({ IconHiddenPromo: drawOutlineIcon(() => TicketX) }) },
  PaymentMethod: {
    ...pictures.PaymentMethod,
    ...createDrawingComponents({
      OVOIcon: drawBrandLogoOnColor("ovo"),
      VisaIcon: drawBrandLogoOnColor("visa"),
      MasterCardIcon: drawBrandLogoOnColor("mastercard"),
      JCBIcon: drawBrandLogoOnColor("jcb"),
      AmexIcon: drawBrandLogoOnColor("amex"),
      BCAPayIcon: drawBrandLogoOnWhite("klikpay"),
      PrimaIcon: drawBrandLogoOnWhite("prima"),
      QRISIcon: drawBrandLogoOnWhite("qris"),
      BankTransferIcon: drawIconOnWhiteCard(() => Landmark),
      CODIcon: drawIconOnWhiteCard(() => HandCoins),
      IndoMaretIcon: drawBrandLogoOnWhite("indomaret"),
      KredivoIcon: drawBrandLogoOnColor("kredivo"),
      NewGeneralSVG: drawIconOnWhiteCard(() => CreditCard),
      AtomeIcon: drawBrandLogoOnColor("atome"),
      GopayIcon: drawBrandLogoOnColor("gopay"),
      OvoLinkPaymentIcon: drawBrandLogoOnColor("ovo"),
      ShopeeIcon: drawBrandLogoOnColor("shopeePay"),
    }),
  },
} as const;
