import { findCategoryById } from "./categories.ts";
import type { Color } from "./options.ts";
import { hasVariantInStock, type Product, products } from "./products.ts";

const splitIntoWords = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? [];

/** Keys are words of the catalogue. Values are other words that shoppers use for the same thing. */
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

/**
 * Products that match in `mainWords` come first in the results. `mainWords` leaves out mixed categories, such as
 * "Sepatu & Aksesori". Otherwise, a search for "sepatu" (shoes) could list watches first.
 */
const searchIndex = products.map((product) => {
  const categoryNames = product.categoryIds.map((id) => findCategoryById(id)?.name ?? "");
  const availableColors = product.colors.filter(({ id }) => hasVariantInStock(product, { color: String(id) }));
  const colorNames = availableColors.map(({ label }) => label);
  const mainCategoryNames = categoryNames.filter((name) => !name.includes("&"));
  return {
    product,
    allWords: collectSearchWords([product.name, product.brand.label, ...categoryNames, ...colorNames]),
    mainWords: collectSearchWords([product.name, product.brand.label, ...mainCategoryNames, ...colorNames]),
  };
});

const vocabulary = [...new Set(searchIndex.flatMap(({ allWords }) => [...allWords]))];

/**
 * The Levenshtein distance, but two swapped neighbouring letters count as one typo. `distances[row][column]` compares
 * the first `row` letters of `typed` with the first `column` letters of `word`.
 */
function calculateEditDistance(typed: string, word: string): number {
  const distances = [Array.from({ length: word.length + 1 }, (_none, index) => index)];
  const getDistance = (row: number, column: number) => distances[row]?.[column] ?? 0;
  for (let row = 1; row <= typed.length; row++) {
    const currentRow = [row];
    distances.push(currentRow);
    for (let column = 1; column <= word.length; column++) {
      const isSameLetter = typed[row - 1] === word[column - 1];
      const isSwap = typed[row - 1] === word[column - 2] && typed[row - 2] === word[column - 1];
      const withExtraLetter = getDistance(row - 1, column) + 1;
      const withMissingLetter = getDistance(row, column - 1) + 1;
      const withWrongLetter = getDistance(row - 1, column - 1) + (isSameLetter ? 0 : 1);
      const withSwap = isSwap ? getDistance(row - 2, column - 2) + 1 : Number.POSITIVE_INFINITY;
      currentRow[column] = Math.min(withExtraLetter, withMissingLetter, withWrongLetter, withSwap);
    }
  }
  return getDistance(typed.length, word.length);
}

/** Also compares the typed text with the beginning of the word, because the shopper may still be typing. */
const countTypos = (typed: string, word: string) =>
  Math.min(calculateEditDistance(typed, word), calculateEditDistance(typed, word.slice(0, typed.length)));

function getMaxTypos({ length }: string) {
  if (length < 4) return 0;
  return length < 8 ? 1 : 2;
}

function findMatchingWords(typed: string): string[] {
  const completions = vocabulary.filter((word) => word.startsWith(typed));
  if (completions.length > 0) return completions;
  const maxTypos = getMaxTypos(typed);
  if (maxTypos === 0) return [];
  const candidates = vocabulary.map((word) => ({ word, typos: countTypos(typed, word) }));
  const fewestTypos = Math.min(...candidates.map(({ typos }) => typos));
  if (fewestTypos > maxTypos) return [];
  return candidates.filter(({ typos }) => typos === fewestTypos).map(({ word }) => word);
}

const catalogueWordsBySynonym = new Map(
  Object.entries(synonyms).flatMap(([word, otherWords]) => otherWords.map((other) => [other, word])),
);

/**
 * Corrects typos, replaces synonyms with the catalogue's words, and leaves out unknown words. Unfinished words stay as
 * they are, because the shopper may still be typing.
 */
export function correctKeyword(keyword: string): string {
  const isStartOfWord = (typed: string) => vocabulary.some((word) => word.startsWith(typed));
  return splitIntoWords(keyword)
    .flatMap((typed) => (isStartOfWord(typed) ? typed : findMatchingWords(typed).slice(0, 1)))
    .map((word) => catalogueWordsBySynonym.get(word) ?? word)
    .join(" ");
}

/** Returns the products that match the most words of the keyword. The first words of the keyword count most. */
export function findProducts(keyword: string): Product[] {
  const matchingWords = splitIntoWords(keyword).map(findMatchingWords);
  const results = searchIndex.map(({ product, allWords, mainWords }) => {
    const findMatches = (words: Set<string>) => matchingWords.map((options) => options.some((word) => words.has(word)));
    return {
      product,
      matchCount: findMatches(allWords).filter(Boolean).length,
      // Decides between products with the same `matchCount`. With three words, the first counts 4, the second 2.
      mainScore: findMatches(mainWords).reduce((score, isMatch) => score * 2 + (isMatch ? 1 : 0), 0),
    };
  });
  const maxMatchCount = Math.max(...results.map(({ matchCount }) => matchCount));
  // The second condition lets a keyword without words, such as "&", find all products.
  if (maxMatchCount === 0 && matchingWords.length > 0) return [];
  return results
    .filter(({ matchCount }) => matchCount === maxMatchCount)
    .sort((one, other) => other.mainScore - one.mainScore || other.product.sold - one.product.sold)
    .map(({ product }) => product);
}

/** Lists show a product in its first colour, so colours from the keyword or the filter must come first. */
export function putMatchingColorsFirst(found: Product[], keyword: string, chosenColorIds = ""): Product[] {
  const searchedWords = new Set(splitIntoWords(keyword).flatMap(findMatchingWords));
  const chosenIds = chosenColorIds.split(",");
  const isMatching = ({ id, label }: Color) =>
    chosenIds.includes(String(id)) || [...collectSearchWords([label])].some((word) => searchedWords.has(word));
  return found.map((product) => ({
    ...product,
    colors: [...new Set([...product.colors.filter(isMatching), ...product.colors])],
  }));
}
