import { appColor } from "../appColor.ts";
import {
  createArtwork,
  drawFilledPath,
  drawLettering,
  type IconSource,
  moveAndScaleShapes,
  type Shape,
  withAttributes,
} from "./Artwork.ts";

type Brand = {
  color: string;
  /** Colour of the line under the name. By default, the same as `color`. */
  accent?: string;
  /** Colour of the name on a card in the brand's colour. By default, white. */
  textColor?: string;
};

/** The shop shows no original logos, but writes the name of each brand in the brand's colour. */
const brands = {
  visa: { color: "#1A1F71" },
  mastercard: { color: "#252525", accent: "#F79E1B" },
  amex: { color: "#016FD0" },
  jcb: { color: "#0E4C96" },
  bca: { color: "#0060AF" },
  klikpay: { color: "#0060AF" },
  mandiri: { color: "#003D79", accent: "#FFB700" },
  permata: { color: "#00845A" },
  bri: { color: "#00529C" },
  bni: { color: "#006885", accent: "#F15A23" },
  cimb: { color: "#A3141B" },
  nobu: { color: "#24408E" },
  prima: { color: "#0A4DA2", accent: "#FFC20E" },
  qris: { color: "#1C1C1C", accent: "#ED1C24" },
  indomaret: { color: "#0057A8", accent: "#E2231A" },
  kredivo: { color: "#F26A1B" },
  atome: { color: "#F0FF5F", textColor: appColor.Black },
  gopay: { color: "#00AED6" },
  ovo: { color: "#4C2A86" },
  shopeePay: { color: "#EE4D2D" },
} satisfies Record<string, Brand>;

const drawCardBackground = (fill: string, stroke: string): Shape => [
  "rect",
  { x: 0.5, y: 0.5, width: 47, height: 31, rx: 4.5, fill, stroke, strokeWidth: 1 },
];

const whiteCard = drawCardBackground(appColor.White, appColor.Hex.HexE5E5E5);

export function drawBrandLogoOnWhite(brand: keyof typeof brands) {
  const { color, accent = color }: Brand = brands[brand];
  const name = drawLettering(brand, color);
  return createArtwork(48, 32, () => [
    whiteCard,
    ...moveAndScaleShapes([name], 0, -1.5),
    drawFilledPath("M18 25.5h12V27H18z", accent),
  ]);
}

export function drawBrandLogoOnColor(brand: keyof typeof brands) {
  const { color, textColor = appColor.White }: Brand = brands[brand];
  return createArtwork(48, 32, () => [drawCardBackground(color, color), drawLettering(brand, textColor)]);
}

/** For payment methods without a brand, such as cash on delivery. */
export const drawIconOnWhiteCard = (icon: IconSource) =>
  createArtwork(48, 32, () => {
    const lines = withAttributes(icon().node, { fill: "none", stroke: appColor.Black, strokeWidth: 1.6 });
    return [whiteCard, ...moveAndScaleShapes(lines, 13.2, 5.2, 0.9)];
  });
