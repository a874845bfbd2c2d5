// The search service, as the back end relays it, and its recommendations.

import { type Answers, fieldsOf, filterValues, listOf, numberOf, textOf } from "../answer.ts";
import type { Fields } from "../records.ts";
import { findProducts, inColors } from "./findProducts.ts";
import { pictureAddress, pictureFile, productRecord } from "./productRecord.ts";
import { isNew, type Product, productById, products } from "./products.ts";
import { categoriesFor, marked, suggestions } from "./suggestions.ts";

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

const usualLimit = 8;

/** The request carries what was typed in its suggestion entry, and says of each list how long it may be. */
function wishesIn(body: Fields) {
  const typed = fieldsOf(listOf(body.suggestions)[0]);
  const lists = listOf(body.recordQueries).map(fieldsOf);
  return {
    keyword: textOf(typed.query),
    limit: numberOf(typed.limit) || usualLimit,
    limitOf: (id: string) => numberOf(fieldsOf(lists.find((list) => list.id === id)?.settings).limit) || usualLimit,
  };
}

export const searchAnswers = {
  GetSearchIdResult: ({ query }) => {
    const keyword = filterValues(query, "search_term")?.join(" ") ?? "";
    return { items: findProducts(keyword).map(({ id }) => ({ id })) };
  },
  GetSuggestSearch: ({ query }) => suggestions(textOf(query.q), usualLimit).map((title) => ({ title })),
  GetKlevuSuggestSearchs: ({ body, origin }) => {
    const { keyword, limit, limitOf } = wishesIn(body);
    const shown = findProducts(keyword).slice(0, limitOf("productList")).map(inColors(keyword));
    return {
      suggestionResults: [
        {
          id: "autosuggestion",
          suggestions: suggestions(keyword, limit).map((name) => ({ suggest: marked(name, keyword) })),
        },
      ],
      queryResults: [
        {
          id: "categoryCompressed",
          records: categoriesFor(keyword)
            .slice(0, limitOf("categoryCompressed"))
            .map(({ id, name }) => ({ id: String(id), name })),
        },
        { id: "productList", records: shown.map((product) => searchRecord(product, origin)) },
      ],
    };
  },
  GetKlevuDefaultData: ({ origin }) => ({
    popularSearch: popularWords,
    popularProduct: Object.fromEntries(
      bestSellers.slice(0, 8).map((product) => {
        const record = searchRecord(product, origin);
        return [record.id, { ...record, entity_id: record.id, brand_label: record.brand, image_url: record.image }];
      }),
    ),
  }),
  GetRecommendationProduct: () => ({
    queryResults: [{ records: bestSellers.slice(0, 12).map(({ sku }) => ({ sku })) }],
    metadata: { title: "Pilihan Untukmu" },
  }),
  GetKlevuIdOfProduct: ({ params }) => {
    const product = productById(numberOf(params.productId));
    const others = products.filter((other) => isNew(other) && other.department === product?.department).slice(0, 10);
    return others.length > 0 ? [{ title: "Baru Untukmu", products: others.map(productRecord) }] : [];
  },
} satisfies Answers;

/** The search service's own file: a banner above the results of some words. */
export const searchBanners = (origin: string) => ({
  klevu_banner: [
    {
      showForTerms: ["batik", "batik tulis", "kebaya"],
      bannerImg: `${origin}/media/banner/promo-atas.png`,
      redirectUrl: `${origin}/batik-kebaya.html`,
    },
    {
      showForTerms: ["diskon", "promo", "sale"],
      bannerImg: `${origin}/media/banner/clearance.png`,
      redirectUrl: `${origin}/landing-akhir-tahun`,
    },
  ],
});
