// What the search field offers while the shopper types.

import { brands } from "./brands.ts";
import { allCategories, categoryById } from "./categories.ts";
import { findProducts, mended } from "./findProducts.ts";
import { products } from "./products.ts";

const phrase = (text: string) => text.toLowerCase();

/** Kinds of goods with their material, such as "kemeja linen". */
const kinds = products.map(({ name, material }) => phrase(name.slice(0, name.indexOf(material) + material.length)));

/** Such as "dress midi hitam". */
const coloredGoods = products.flatMap(({ shelves, colors }) =>
  colors.map(({ label }) => phrase(`${categoryById(shelves.at(-1) ?? 0)?.name} ${label}`)),
);

const phrases = [
  ...new Set([
    ...allCategories().map(({ name }) => phrase(name)),
    ...brands.map(({ label }) => phrase(label)),
    ...kinds.filter(Boolean),
    ...coloredGoods,
  ]),
];

/** First what goes on from the text, then what holds its words somewhere. */
export function suggestions(typed: string, limit: number): string[] {
  const text = mended(typed);
  if (!text) return [];
  const words = text.split(" ");
  const begun = phrases.filter((one) => one.startsWith(text));
  const holding = phrases.filter((one) => words.every((word) => ` ${one}`.includes(` ${word}`)));
  return [...new Set([...begun, ...holding])].slice(0, limit);
}

const escaped = (text: string) => text.replaceAll("&", "&amp;").replaceAll("<", "&lt;");

/** As the search service sends it: HTML, with the typed part in bold. */
export function marked(suggestion: string, typed: string) {
  const text = mended(typed);
  const place = suggestion.indexOf(text);
  if (place < 0) return escaped(suggestion);
  const end = place + text.length;
  const bold = `<b>${escaped(suggestion.slice(place, end))}</b>`;
  return `${escaped(suggestion.slice(0, place))}${bold}${escaped(suggestion.slice(end))}`;
}

/** Categories by name, then those that most of the found products stand in. */
export function categoriesFor(typed: string) {
  const words = mended(typed).split(" ").filter(Boolean);
  if (words.length === 0) return [];
  const named = allCategories().filter(({ name }) => words.every((word) => ` ${phrase(name)}`.includes(` ${word}`)));
  if (named.length > 0) return named;
  const shelves = new Set(findProducts(typed).map(({ shelves: own }) => own.at(-1)));
  return allCategories().filter(({ id }) => shelves.has(id));
}
