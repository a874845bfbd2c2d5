import { escapeHtml } from "../../app/domain/escapeHtml.ts";
import { brands } from "./brands.ts";
import { allCategories, findCategoryById } from "./categories.ts";
import { correctKeyword, findProducts } from "./findProducts.ts";
import { products } from "./products.ts";

const hasWordsThatStartWith = (phrase: string, typedWords: string[]) =>
  typedWords.every((typed) => ` ${phrase.toLowerCase()}`.includes(` ${typed}`));

/** Product names up to the material, such as "kemeja linen". */
const productPhrases = products.map(({ name, material }) => name.slice(0, name.indexOf(material) + material.length));

/** A category and a colour, such as "dress midi hitam". */
const colorPhrases = products.flatMap(({ subcategoryIds, colors }) =>
  colors.map(({ label }) => `${findCategoryById(subcategoryIds.at(-1) ?? 0)?.name} ${label}`),
);

const allPhrases = [
  ...allCategories.map(({ name }) => name),
  ...brands.map(({ label }) => label),
  ...productPhrases.filter(Boolean),
  ...colorPhrases,
];
const phrases = [...new Set(allPhrases.map((phrase) => phrase.toLowerCase()))];

export function getSearchSuggestions(typed: string, limit: number): string[] {
  const text = correctKeyword(typed);
  if (!text) return [];
  const completions = phrases.filter((phrase) => phrase.startsWith(text));
  const otherMatches = phrases.filter((phrase) => hasWordsThatStartWith(phrase, text.split(" ")));
  return [...new Set([...completions, ...otherMatches])].slice(0, limit);
}

/** Returns HTML, as the search service does. */
export function highlightTypedText(suggestion: string, typed: string) {
  const text = correctKeyword(typed);
  const index = suggestion.indexOf(text);
  if (index < 0) return escapeHtml(suggestion);
  const end = index + text.length;
  const bold = `<b>${escapeHtml(suggestion.slice(index, end))}</b>`;
  return `${escapeHtml(suggestion.slice(0, index))}${bold}${escapeHtml(suggestion.slice(end))}`;
}

export function findCategories(typed: string) {
  const words = correctKeyword(typed).split(" ").filter(Boolean);
  if (words.length === 0) return [];
  const matchingCategories = allCategories.filter(({ name }) => hasWordsThatStartWith(name, words));
  if (matchingCategories.length > 0) return matchingCategories;
  const categoryIds = new Set(findProducts(typed).map(({ subcategoryIds }) => subcategoryIds.at(-1)));
  return allCategories.filter(({ id }) => categoryIds.has(id));
}
