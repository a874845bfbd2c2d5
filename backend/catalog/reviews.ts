import { type Answers, fieldsOf, listOf, numberOf, pageOf, signedIn, textOf } from "../answer.ts";
import type { Review } from "../records.ts";
import { backEndTime } from "./productRecord.ts";
import { productById } from "./products.ts";
import { randomFrom } from "./random.ts";

const names = [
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

const texts: [stars: number, title: string, detail: string][] = [
  [5, "Suka sekali", "Lebih bagus dari yang dibayangkan. Sudah pesan satu lagi."],
  [5, "Sesuai foto", "Warnanya persis seperti di foto, pengiriman cepat."],
  [4, "Tidak menyesal", "Persis yang dicari, dan sampai dalam dua hari."],
  [4, "Bagus", "Kualitas bagus untuk harganya. Kemasannya juga rapi."],
  [5, "Hadiah untuk Ibu", "Ibu senang sekali dengan hadiahnya."],
  [3, "Cukup", "Cukup bagus, hanya kemasannya sedikit penyok."],
  [5, "Langganan", "Pembelian ketiga, tidak pernah mengecewakan."],
  [4, "Rapi", "Detailnya rapi. Semoga tambah pilihan warna."],
];

const rating = (value: number) => ({ rating_name: "Quality", percent: value * 20, value });

function openingReviews(productId: number): Review[] {
  const random = randomFrom(productId);
  const chosen = random.shuffle(texts).slice(0, random.whole(0, texts.length));
  return chosen.map(([stars, title, detail], place) => ({
    id: productId * 10 + place,
    entity_pk_value: productId,
    title,
    detail,
    nickname: random.pick(names),
    ratings: [rating(stars)],
    review_created_at: backEndTime(Date.now() - (place * 9 + random.whole(1, 8)) * 86_400_000),
  }));
}

export const reviewAnswers = {
  GetProductReviews: ({ params, query, shop }) => {
    const id = productById(numberOf(params.productId))?.id ?? 0;
    const written = shop.reviews.filter((review) => review.entity_pk_value === id);
    const reviews = [...written, ...openingReviews(id)];
    const stars = reviews.reduce((sum, { ratings }) => sum + (ratings[0]?.percent ?? 0), 0);
    return { ...pageOf(reviews, query), summary_rate: String(reviews.length ? Math.round(stars / reviews.length) : 0) };
  },

  AddProductReviews: (call) => {
    const member = signedIn(call);
    const sent = fieldsOf(call.body.review);
    const stars = numberOf(fieldsOf(listOf(sent.ratings)[0]).value) || 5;
    const review: Review = {
      id: call.shop.nextId(),
      entity_pk_value: numberOf(call.params.productId),
      title: textOf(sent.title),
      detail: textOf(sent.detail),
      nickname: textOf(sent.nickname) || member.firstname,
      ratings: [rating(stars)],
      review_created_at: backEndTime(Date.now()),
    };
    call.shop.reviews.unshift(review);
    return review;
  },
} satisfies Answers;
