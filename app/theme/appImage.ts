import { __iconData as CreditCard } from "lucide-react-native/icons/credit-card";
import { __iconData as HandCoins } from "lucide-react-native/icons/hand-coins";
import { __iconData as Landmark } from "lucide-react-native/icons/landmark";
import { __iconData as TicketX } from "lucide-react-native/icons/ticket-x";
import { type Artwork, line } from "./artwork/Artwork";
import { iconArtwork } from "./artwork/iconArtwork";
import { brandMark, iconMark, nameMark } from "./artwork/paymentArtwork";
import { type Drawing, drawing } from "./Drawing";
import { pictures } from "./pictures";

function drawings<Table extends Record<string, Artwork>>(table: Table) {
  const entries = Object.entries(table).map(([key, artwork]) => [key, drawing(artwork)]);
  return Object.fromEntries(entries) as { readonly [Key in keyof Table]: Drawing };
}

/** Every icon, logo and packaged picture. */
export const appImage = {
  ...pictures,
  Icons: { ...pictures.Icons, ...drawings(iconArtwork) },
  Promo: { ...pictures.Promo, ...drawings({ IconHiddenPromo: line(() => TicketX) }) },
  PaymentMethod: {
    ...pictures.PaymentMethod,
    ...drawings({
      OVOIcon: brandMark("ovo"),
      VisaIcon: brandMark("visa"),
      MasterCardIcon: brandMark("mastercard"),
      JCBIcon: brandMark("jcb"),
      AmexIcon: brandMark("amex"),
      BCAPayIcon: nameMark("klikpay"),
      PrimaIcon: nameMark("prima"),
      QRISIcon: nameMark("qris"),
      BankTransferIcon: iconMark(() => Landmark),
      CODIcon: iconMark(() => HandCoins),
      IndoMaretIcon: nameMark("indomaret"),
      KredivoIcon: brandMark("kredivo"),
      NewGeneralSVG: iconMark(() => CreditCard),
      AtomeIcon: brandMark("atome"),
      GopayIcon: brandMark("gopay"),
      OvoLinkPaymentIcon: brandMark("ovo"),
      ShopeeIcon: brandMark("shopeePay"),
    }),
  },
} as const;
