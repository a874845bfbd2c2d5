import { brands } from "./brands.ts";
import { findCategoryById, getAllCategories } from "./categories.ts";
import { correctTypos, findProducts } from "./findProducts.ts";
import { products } from "./products.ts";

const toPhrase = (text: string) => text.toLowerCase();

/** Product names up to the material, such as "kemeja linen". */
const productPhrases = products.map(({ name, material }) =>
  toPhrase(name.slice(0, name.indexOf(material) + material.length)),
);

/** A category and a colour, such as "dress midi hitam". */
const colorPhrases = products.flatMap(({ subcategoryIds, colors }) =>
  colors.map(({ label }) => toPhrase(`${findCategoryById(subcategoryIds.at(-1) ?? 0)?.name} ${label}`)),
);

const phrases = [
  ...new Set([
    ...getAllCategories().map(({ name }) => toPhrase(name)),
    ...brands.map(({ label }) => toPhrase(label)),
    ...productPhrases.filter(Boolean),
    ...colorPhrases,
  ]),
];

/** Phrases that start with the typed text come before phrases that only contain its words. */
export function getSuggestions(typed: string, limit: number): string[] {
  const text = correctTypos(typed);
  if (!text) return [];
  const words = text.split(" ");
  const begun = phrases.filter((one) => one.startsWith(text));
  const holding = phrases.filter((one) => words.every((word) => ` ${one}`.includes(` ${word}`)));
  return [...new Set([...begun, ...holding])].slice(0, limit);
}

const escapeHtml = (text: string) => text.replaceAll("&", "&amp;").replaceAll("<", "&lt;");

/** Returns HTML, as the search service does. */
export function highlightTypedText(suggestion: string, typed: string) {
  const text = correctTypos(typed);
  const index = suggestion.indexOf(text);
  if (index < 0) return escapeHtml(suggestion);
  const end = index + text.length;
  const bold = `<b>${escapeHtml(suggestion.slice(index, end))}</b>`;
  return `${escapeHtml(suggestion.slice(0, index))}${bold}${escapeHtml(suggestion.slice(end))}`;
}

/** Returns the categories with a matching name. If there are none, returns the categories of the products found. */
export function findCategories(typed: string) {
  const words = correctTypos(typed).split(" ").filter(Boolean);
  if (words.length === 0) return [];
  const named = getAllCategories().filter(({ name }) =>
    words.every((word) => ` ${toPhrase(name)}`.includes(` ${word}`)),
  );
  if (named.length > 0) return named;
  const categoryIds = new Set(findProducts(typed).map(({ subcategoryIds: own }) => own.at(-1)));
  return getAllCategories().filter(({ id }) => categoryIds.has(id));
}
