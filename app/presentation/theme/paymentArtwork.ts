import { type Artwork, area, type Icon, mark, placed, type Shape } from "./Artwork.ts";
import { appColor } from "./appColor.ts";
import { markNames } from "./markNames.ts";

type Brand = {
  name: string;
  color: string /** Colour of the name on the brand's own colour. */;
  on?: string;
  accent?: string;
};

/** Plain marks: each brand's name in the shop's typeface and the brand's colour, all on cards of one size. */
const brands = {
  visa: { name: markNames.visa, color: "#1A1F71" },
  mastercard: { name: markNames.mastercard, color: "#252525", accent: "#F79E1B" },
  amex: { name: markNames.amex, color: "#016FD0" },
  jcb: { name: markNames.jcb, color: "#0E4C96" },
  bca: { name: markNames.bca, color: "#0060AF" },
  klikpay: { name: markNames.klikpay, color: "#0060AF" },
  mandiri: { name: markNames.mandiri, color: "#003D79", accent: "#FFB700" },
  permata: { name: markNames.permata, color: "#00845A" },
  bri: { name: markNames.bri, color: "#00529C" },
  bni: { name: markNames.bni, color: "#006885", accent: "#F15A23" },
  cimb: { name: markNames.cimb, color: "#A3141B" },
  nobu: { name: markNames.nobu, color: "#24408E" },
  prima: { name: markNames.prima, color: "#0A4DA2", accent: "#FFC20E" },
  qris: { name: markNames.qris, color: "#1C1C1C", accent: "#ED1C24" },
  indomaret: { name: markNames.indomaret, color: "#0057A8", accent: "#E2231A" },
  kredivo: { name: markNames.kredivo, color: "#F26A1B" },
  atome: { name: markNames.atome, color: "#F0FF5F", on: appColor.Black },
  gopay: { name: markNames.gopay, color: "#00AED6" },
  ovo: { name: markNames.ovo, color: "#4C2A86" },
  shopeePay: { name: markNames.shopeePay, color: "#EE4D2D" },
} satisfies Record<string, Brand>;

const card = (fill: string, stroke: string): Shape => [
  "rect",
  { x: 0.5, y: 0.5, width: 47, height: 31, rx: 4.5, fill, stroke, strokeWidth: 1 },
];

/** The name in the brand's colour on white, as banks stand in a list. */
export function nameMark(brand: keyof typeof brands): Artwork {
  const { name, color, accent }: Brand = brands[brand];
  return mark(48, 32, () => [
    card(appColor.White, appColor.Hex.HexE5E5E5),
    ...placed([area(name, color)], 0, -1.5),
    area("M18 25.5h12V27H18z", accent ?? color),
  ]);
}

/** The name in white on the brand's colour, as wallets and card brands stand. */
export function brandMark(brand: keyof typeof brands): Artwork {
  const { name, color, on = appColor.White }: Brand = brands[brand];
  return mark(48, 32, () => [card(color, color), area(name, on)]);
}

/** A way to pay that belongs to no brand. */
export function iconMark(icon: Icon, color: string = appColor.Black): Artwork {
  const back: Shape = [
    "rect",
    {
      x: -14.4,
      y: -5.4,
      width: 52.8,
      height: 34.8,
      rx: 5,
      fill: appColor.White,
      stroke: appColor.Hex.HexE5E5E5,
      strokeWidth: 1.125,
    },
  ];
  const shapes = () => [
    back,
    ...icon().node.map(([tag, paint]): Shape => [tag, { ...paint, fill: "none", stroke: color, strokeWidth: 1.6 }]),
  ];
  return { ...mark(48, 32, shapes), box: "-15 -6 54 36" };
}
