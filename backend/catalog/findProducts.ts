// Finds products by the words of their name, brand and categories, and forgives small typing errors.

import { categoryById } from "./categories.ts";
import { type Product, products } from "./products.ts";

const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? [];

const productWords = new Map(
  products.map((product) => {
    const places = product.categories.map((id) => categoryById(id)?.name ?? "");
    return [product, new Set([product.name, product.brand.label, ...places].flatMap(wordsOf))];
  }),
);

const vocabulary = [...new Set([...productWords.values()].flatMap((words) => [...words]))];

/** How many letters were left out, added, mistaken or swapped with their neighbour. */
function errorsBetween(one: string, other: string): number {
  const rows = [Array.from({ length: other.length + 1 }, (_none, place) => place)];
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

const errorsForgiven = ({ length }: string) => (length < 4 ? 0 : length < 8 ? 1 : 2);

/** The shop's words that begin with the typed one, or else those that come near it. */
function wordsMeant(typed: string): string[] {
  const begun = vocabulary.filter((word) => word.startsWith(typed));
  if (begun.length > 0) return begun;
  const most = errorsForgiven(typed);
  if (most === 0) return [];
  const near = vocabulary.map((word) => ({
    word,
    errors: Math.min(errorsBetween(typed, word), errorsBetween(typed, word.slice(0, typed.length))),
  }));
  const least = Math.min(...near.map(({ errors }) => errors));
  return least > most ? [] : near.filter(({ errors }) => errors === least).map(({ word }) => word);
}

/** What was typed, with its errors mended. */
export const mended = (keyword: string) =>
  wordsOf(keyword)
    .map((typed) => (vocabulary.some((word) => word.startsWith(typed)) ? typed : (wordsMeant(typed)[0] ?? typed)))
    .join(" ");

/** Every word of the keyword must be meant by one of the product's. */
export function findProducts(keyword: string): Product[] {
  const meant = wordsOf(keyword).map((typed) => new Set(wordsMeant(typed)));
  return products.filter((product) => {
    const words = productWords.get(product);
    return meant.every((choices) => words && !choices.isDisjointFrom(words));
  });
}
