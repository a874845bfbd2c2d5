// One answer for each request that the application makes. The compiler tells when one is missing.

import type { backendRoutes } from "../app/gateway/backendRoutes.ts";
import type { Answer } from "./answer.ts";
import { cartAnswers } from "./cart/cartAnswers.ts";
import { checkoutAnswers } from "./cart/checkoutAnswers.ts";
import { paymentAnswers } from "./cart/payments.ts";
import { catalogAnswers } from "./catalog/catalogAnswers.ts";
import { listingAnswers } from "./catalog/listing.ts";
import { reviewAnswers } from "./catalog/reviews.ts";
import { searchAnswers } from "./catalog/searchAnswers.ts";
import { blogAnswers } from "./content/blog.ts";
import { contentAnswers } from "./content/contentAnswers.ts";
import { generalAnswers } from "./content/generalAnswers.ts";
import { storeAnswers } from "./content/stores.ts";
import { addressAnswers } from "./members/addresses.ts";
import { memberAnswers } from "./members/memberAnswers.ts";
import { signInAnswers } from "./members/signIn.ts";
import { orderAnswers } from "./orders/orderAnswers.ts";

type Groups = typeof backendRoutes;
type SentIn<Rows> = {
  [Name in keyof Rows]: Rows[Name] extends readonly ["UNSENT", ...unknown[]] ? never : Name;
}[keyof Rows];
export type SentName = { [Group in keyof Groups]: SentIn<Groups[Group]> }[keyof Groups];

export const answers: Record<SentName, Answer> = {
  ...generalAnswers,
  ...contentAnswers,
  ...blogAnswers,
  ...catalogAnswers,
  ...listingAnswers,
  ...searchAnswers,
  ...reviewAnswers,
  ...storeAnswers,
  ...addressAnswers,
  ...memberAnswers,
  ...signInAnswers,
  ...cartAnswers,
  ...checkoutAnswers,
  ...paymentAnswers,
  ...orderAnswers,
};
