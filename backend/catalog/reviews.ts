import { type Handlers, paginate, requireMember, toArray, toJsonObject, toNumber, toText } from "../handler.ts";
import { getSimpleOrderItems } from "../orders/orderRecord.ts";
import { findOrderById } from "../orders/orders.ts";
import type { Order, Review } from "../records.ts";
import { day, formatUtcTime } from "../time.ts";
import { findProductById } from "./products.ts";
import { createRandomGenerator } from "./random.ts";

const reviewerNames = [
  "Ayu L.",
  "Dimas P.",
  "Ratna S.",
  "Bagus W.",
  "Intan K.",
  "Yoga H.",
  "Maya R.",
  "Fitri A.",
  "Rangga D.",
  "Wulan N.",
];

const reviewTexts: [stars: number, title: string, detail: string][] = [
  [5, "Suka sekali", "Lebih bagus dari yang dibayangkan. Sudah pesan satu lagi."],
  [5, "Sesuai foto", "Warnanya persis seperti di foto, pengiriman cepat."],
  [4, "Tidak menyesal", "Persis yang dicari, dan sampai dalam dua hari."],
  [4, "Bagus", "Kualitas bagus untuk harganya. Kemasannya juga rapi."],
  [5, "Hadiah untuk Ibu", "Ibu senang sekali dengan hadiahnya."],
  [3, "Cukup", "Cukup bagus, hanya kemasannya sedikit penyok."],
  [5, "Langganan", "Pembelian ketiga, tidak pernah mengecewakan."],
  [4, "Rapi", "Detailnya rapi. Semoga tambah pilihan warna."],
];

const createRating = (value: number) => ({ rating_name: "Quality", percent: value * 20, value });

function createSeedReviews(productId: number): Review[] {
  const random = createRandomGenerator(productId);
  const shuffledTexts = random.shuffle(reviewTexts);
  const reviewCount = random.integer(0, reviewTexts.length);
  return shuffledTexts.slice(0, reviewCount).map(([stars, title, detail], index) => ({
    id: productId * 10 + index,
    entity_pk_value: productId,
    title,
    detail,
    nickname: random.pick(reviewerNames),
    ratings: [createRating(stars)],
    review_created_at: formatUtcTime(Date.now() - (index * 9 + random.integer(1, 8)) * day),
  }));
}

function markAsReviewed(order: Order, productId: number) {
  for (const { product_id, parent_item, extension_attributes } of getSimpleOrderItems(order)) {
    if ((parent_item?.product_id ?? product_id) === productId) extension_attributes.is_customer_reviewed = 1;
  }
}

export const reviewHandlers = {
  GetProductReviews: ({ params, query, shop }) => {
    const productId = findProductById(toNumber(params.productId))?.id ?? 0;
    const newReviews = shop.reviews.filter(({ entity_pk_value }) => entity_pk_value === productId);
    const reviews = [...newReviews, ...createSeedReviews(productId)];
    const totalPercent = reviews.reduce((sum, { ratings }) => sum + (ratings[0]?.percent ?? 0), 0);
    const averagePercent = reviews.length > 0 ? Math.round(totalPercent / reviews.length) : 0;
    return { ...paginate(reviews, query), summary_rate: String(averagePercent) };
  },

  AddProductReviews: (request) => {
    const member = requireMember(request);
    const form = toJsonObject(request.body.review);
    const [rating] = toArray(form.ratings);
    const stars = toNumber(toJsonObject(rating).value) || 5;
    const review: Review = {
      id: request.shop.nextId(),
      entity_pk_value: toNumber(request.params.productId),
      title: toText(form.title),
      detail: toText(form.detail),
      nickname: toText(form.nickname) || member.firstname,
      ratings: [createRating(stars)],
      review_created_at: formatUtcTime(Date.now()),
    };
    request.shop.reviews.unshift(review);
    const order = findOrderById(request.shop, toNumber(form.order_id));
    if (order?.customer_id === member.id) markAsReviewed(order, review.entity_pk_value);
    return review;
  },
} satisfies Handlers;
