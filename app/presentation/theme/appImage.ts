/*
 * Merges the packaged pictures with drawings made from the artwork tables, so that callers find
 * both in one object. If a group has the same key twice, the drawing wins, because it is spread
 * last.
 */
import type { Artwork } from "./Artwork.ts";
import { iconArtwork, paymentArtwork, promoArtwork } from "./artworkTables.ts";
import { type Drawing, drawing } from "./Drawing.tsx";
import { pictures } from "./pictures.ts";

/**
 * `Object.fromEntries` forgets the key names, so the cast restores them from the table.
 */
function drawings<Table extends Record<string, Artwork>>(table: Table) {
  const entries = Object.entries(table).map(([key, artwork]) => [key, drawing(artwork)]);
  return Object.fromEntries(entries) as { readonly [Key in keyof Table]: Drawing };
}

/** Every icon, logo and packaged picture. */
export const appImage = {
  ...pictures,
  Icons: { ...pictures.Icons, ...drawings(iconArtwork) },
  Promo: { ...pictures.Promo, ...drawings(promoArtwork) },
  PaymentMethod: { ...pictures.PaymentMethod, ...drawings(paymentArtwork) },
} as const;
