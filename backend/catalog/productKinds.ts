import type { BrandSegment } from "./brands.ts";
import type { ColorName, SizeSystem } from "./options.ts";

/** How a product is drawn: which drawing, and what it is told, such as `sleeve: "long"`. */
export type Look = { drawing: string; [trait: string]: string };

/** Clothes for the upper body have a back worth showing. */
export const hasBackView = ({ drawing }: Look) => ["top", "dress", "jacket"].includes(drawing);

/** One kind of goods; the catalogue is made of combinations of its materials and details. */
export type ProductKind = {
  name: string;
  look: Look;
  segment: BrandSegment;
  /** Thousands of rupiah. */
  price: [from: number, to: number];
  count: number;
  /** An offer that all of them take part in. */
  promo?: string;
  sizes?: SizeSystem;
  colors: ColorName[];
  materials: string[];
  /** Words of the product's name, with what they change in its drawing. */
  details: Record<string, Record<string, string>>;
};

/** A category of the third level and the kinds of goods in it, each a category of the fourth. */
export type Subcategory = [name: string, kinds: ProductKind[]];
export type Department = { id: number; name: string; groups: [name: string, subcategories: Subcategory[]][] };

/** The cart works this one out. */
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
