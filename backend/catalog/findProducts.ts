// Searches products by name, brand, category and colour, and tolerates small typos.

import { findCategoryById } from "./categories.ts";
import type { Color } from "./options.ts";
import { hasVariantInStock, type Product, products } from "./products.ts";

const splitIntoWords = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? [];

/** The catalogue's words with the other words that shoppers use for them. */
const synonyms: Record<string, string[]> = {
  dress: ["gaun"],
  kaus: ["kaos"],
  pakaian: ["baju"],
  jeans: ["jins"],
  rajut: ["sweater"],
  jaket: ["jacket"],
  rok: ["skirt"],
  hijab: ["jilbab", "kerudung"],
  hak: ["heels"],
  sneakers: ["kets"],
  ransel: ["backpack"],
  jam: ["arloji"],
  seprai: ["sprei"],
  hitam: ["black"],
  putih: ["white"],
  merah: ["red"],
  cokelat: ["coklat", "brown"],
  biru: ["blue"],
  hijau: ["green"],
};

const addSynonyms = (word: string) => [word, ...(synonyms[word] ?? [])];

const collectSearchWords = (texts: string[]) => new Set(texts.flatMap(splitIntoWords).flatMap(addSynonyms));

/** `own` leaves out categories with "&": a search for "sepatu" must rank shoes above watches in "Sepatu & Aksesori". */
const searchIndex = products.map((product) => {
  const categoryNames = product.categoryIds.map((id) => findCategoryById(id)?.name ?? "");
  const colors = product.colors.filter(({ id }) => hasVariantInStock(product, { color: String(id) }));
  const texts = [product.name, product.brand.label, ...categoryNames, ...colors.map(({ label }) => label)];
  return {
    product,
    all: collectSearchWords(texts),
    own: collectSearchWords(texts.filter((text) => !categoryNames.includes(text) || !text.includes("&"))),
  };
});

const vocabulary = [...new Set(searchIndex.flatMap(({ all }) => [...all]))];

/** The Levenshtein distance, but two swapped neighbouring letters count as one typo. */
function calculateEditDistance(one: string, other: string): number {
  const rows = [Array.from({ length: other.length + 1 }, (_none, index) => index)];
  const at = (row: number, column: number) => rows[row]?.[column] ?? 0;
  for (let row = 1; row <= one.length; row++) {
    const costs = [row];
    rows.push(costs);
    for (let column = 1; column <= other.length; column++) {
      const differs = one[row - 1] === other[column - 1] ? 0 : 1;
      const isSwap = row > 1 && column > 1 && one[row - 1] === other[column - 2] && one[row - 2] === other[column - 1];
      costs[column] = Math.min(
        at(row - 1, column) + 1,
        at(row, column - 1) + 1,
        at(row - 1, column - 1) + differs,
        isSwap ? at(row - 2, column - 2) + 1 : Number.POSITIVE_INFINITY,
      );
    }
  }
  return at(one.length, other.length);
}

const getMaxTypos = ({ length }: string) => (length < 4 ? 0 : length < 8 ? 1 : 2);

/** Returns the words that start with the typed one. If there are none, returns the words with the fewest typos. */
function findMatchingWords(typed: string): string[] {
  const begun = vocabulary.filter((word) => word.startsWith(typed));
  if (begun.length > 0) return begun;
  const most = getMaxTypos(typed);
  if (most === 0) return [];
  const near = vocabulary.map((word) => ({
    word,
    errors: Math.min(calculateEditDistance(typed, word), calculateEditDistance(typed, word.slice(0, typed.length))),
  }));
  const least = Math.min(...near.map(({ errors }) => errors));
  return least > most ? [] : near.filter(({ errors }) => errors === least).map(({ word }) => word);
}

const wordBySynonym = new Map(Object.entries(synonyms).flatMap(([own, others]) => others.map((other) => [other, own])));

/** Also replaces synonyms with the catalogue's words, and leaves out unknown words. */
export const correctTypos = (keyword: string) =>
  splitIntoWords(keyword)
    .flatMap((typed) =>
      vocabulary.some((word) => word.startsWith(typed)) ? typed : findMatchingWords(typed).slice(0, 1),
    )
    .map((word) => wordBySynonym.get(word) ?? word)
    .join(" ");

/**
 * Returns the products that match the most words. Earlier words count more: if "Sagara" has no red dress, the results
 * for "gaun merah sagara" start with red dresses of other brands. Equally good matches are sorted by sales.
 */
export function findProducts(keyword: string): Product[] {
  const meant = splitIntoWords(keyword).map(findMatchingWords);
  const fits = searchIndex.map(({ product, all, own }) => {
    const weights = meant.map((choices, index) => {
      if (!choices.some((word) => all.has(word))) return 0;
      return choices.some((word) => own.has(word)) ? 1 + 0.5 ** (index + 1) : 1;
    });
    return { product, fit: weights.reduce((sum, weight) => sum + weight, 0) };
  });
  const most = Math.floor(Math.max(...fits.map(({ fit }) => fit)));
  if (most === 0 && meant.length > 0) return [];
  return fits
    .filter(({ fit }) => Math.floor(fit) === most)
    .sort((one, other) => other.fit - one.fit || other.product.sold - one.product.sold)
    .map(({ product }) => product);
}

/** Lists show a product in its first colour, so colours from the keyword or the filter must come first. */
export function putMatchingColorsFirst(keyword: string, chosenColorIds = ""): (product: Product) => Product {
  const words = new Set(splitIntoWords(keyword).flatMap(findMatchingWords));
  const ids = chosenColorIds.split(",");
  const isWanted = ({ id, label }: Color) =>
    ids.includes(String(id)) || splitIntoWords(label).some((word) => addSynonyms(word).some((one) => words.has(one)));
  return (product) => {
    const wanted = product.colors.filter(isWanted);
    return { ...product, colors: [...new Set([...wanted, ...product.colors])] };
  };
}
