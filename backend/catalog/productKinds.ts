import type { BrandSegment } from "./brands.ts";
import type { ColorName, SizeSystem } from "./options.ts";

/** The name of a drawing, and parameters such as `sleeve: "long"`. */
export type Look = { drawing: string; [trait: string]: string };

export const pictureViews = { front: 1, back: 2, closeUp: 3, onColor: 4 };

export const hasBackView = ({ drawing }: Look) => ["top", "dress", "jacket"].includes(drawing);

/** The catalogue contains `count` products of each kind, with different combinations of `materials` and `details`. */
export type ProductKind = {
  name: string;
  look: Look;
  segment: BrandSegment;
  /** In thousands of rupiah. */
  price: [from: number, to: number];
  count: number;
  /** The title of an offer for all products of this kind. */
  promo?: string;
  sizes?: SizeSystem;
  colors: ColorName[];
  /** Whether shoppers can choose the colour. By default, they can if the product has sizes. */
  hasColorChoice?: boolean;
  materials: string[];
  /** Possible endings of the product's name, each with its drawing parameters. */
  details: Record<string, Record<string, string>>;
};

/** Each kind is also a category, one level below the subcategory. */
type Subcategory = [name: string, kinds: ProductKind[]];
export type Department = { id: number; name: string; groups: [name: string, subcategories: Subcategory[]][] };

/** The `promo` of the T-shirts for which the cart applies the offer in `shirtOffer.ts`. */
export const shirtOfferTitle = "Beli 3 kaus, hemat 15%";

export const palettes = {
  soft: ["Putih", "Krem", "Dusty Pink", "Sage", "Biru Langit", "Lilac", "Hitam", "Terakota"],
  plain: ["Putih", "Hitam", "Navy", "Abu-Abu", "Krem", "Hijau Zaitun"],
  earth: ["Krem", "Cokelat", "Terakota", "Hijau Zaitun", "Hitam", "Mustard", "Marun"],
  bright: ["Merah", "Biru Langit", "Mustard", "Dusty Pink", "Sage", "Navy"],
  batik: ["Cokelat", "Navy", "Marun", "Hitam", "Emerald", "Mustard"],
  denim: ["Denim", "Navy", "Hitam", "Biru Langit"],
  leather: ["Hitam", "Cokelat", "Krem", "Marun", "Terakota", "Navy"],
  metal: ["Emas", "Perak", "Hitam"],
  home: ["Putih", "Krem", "Sage", "Terakota", "Abu-Abu", "Navy"],
  wood: ["Kayu"],
  lips: ["Merah", "Dusty Pink", "Marun", "Terakota"],
} satisfies Record<string, ColorName[]>;
