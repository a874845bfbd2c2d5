// The search service, as the back end relays it, and its recommendations.

import { type Answers, fieldsOf, filterValues, listOf, numberOf, textOf } from "../answer.ts";
import type { Fields } from "../records.ts";
import { allCategories } from "./categories.ts";
import { findProducts } from "./listing.ts";
import { pictureAddress, pictureFile, productRecord } from "./productRecord.ts";
import { isNew, type Product, productById, products } from "./products.ts";

const popularWords = ["kemeja linen", "dress midi", "sneakers", "batik", "tas bahu"];

const bestSellers = [...products].sort((one, other) => other.sold - one.sold);

function searchRecord(product: Product, origin: string) {
  return {
    id: String(product.id),
    sku: product.sku,
    name: product.name,
    brand: product.brand.label,
    image: pictureAddress(origin, pictureFile(product, product.colors[0], 1)),
    price: String(product.price),
    salePrice: String(product.finalPrice),
  };
}

/** Names of categories and products that go on from what was typed. */
function suggestions(typed: string) {
  const start = typed.trim().toLowerCase();
  if (!start) return [];
  const names = [...allCategories(), ...findProducts(typed)].map(({ name }) => name.toLowerCase());
  return [...new Set(names)].filter((name) => name.includes(start)).slice(0, 6);
}

/** The request carries what was typed in its suggestion entry. */
const keywordIn = (body: Fields) => textOf(fieldsOf(listOf(body.suggestions)[0]).query);

export const searchAnswers = {
  GetSearchIdResult: ({ query }) => {
    const keyword = filterValues(query, "search_term")?.join(" ") ?? "";
    return { items: findProducts(keyword).map(({ id }) => ({ id })) };
  },
  GetSuggestSearch: ({ query }) => suggestions(textOf(query.q)).map((title) => ({ title })),
  GetKlevuSuggestSearchs: ({ body, origin }) => {
    const keyword = keywordIn(body);
    const start = keyword.toLowerCase();
    const categories = allCategories().filter(({ name }) => name.toLowerCase().includes(start));
    return {
      suggestionResults: [
        {
          id: "autosuggestion",
          suggestions: suggestions(keyword).map((name) => ({ suggest: name.replace(start, `<b>${start}</b>`) })),
        },
      ],
      queryResults: [
        {
          id: "categoryCompressed",
          records: categories.slice(0, 5).map(({ id, name }) => ({ id: String(id), name })),
        },
        {
          id: "productList",
          records: findProducts(keyword)
            .slice(0, 10)
            .map((product) => searchRecord(product, origin)),
        },
      ],
    };
  },
  GetKlevuDefaultData: ({ origin }) => ({
    popularSearch: popularWords,
    popularProduct: { ...bestSellers.slice(0, 8).map((product) => searchRecord(product, origin)) },
  }),
  GetRecommendationProduct: () => ({
    queryResults: [{ records: bestSellers.slice(0, 12).map(({ sku }) => ({ sku })) }],
    metadata: { title: "Pilihan untukmu" },
  }),
  GetKlevuIdOfProduct: ({ params }) => {
    const product = productById(numberOf(params.productId));
    const others = products.filter((other) => isNew(other) && other.department === product?.department).slice(0, 10);
    return others.length > 0 ? [{ title: "Kamu mungkin juga suka", products: others.map(productRecord) }] : [];
  },
} satisfies Answers;
