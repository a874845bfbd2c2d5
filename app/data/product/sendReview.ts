import type { NewReview } from "../../domain/catalog/contentRecords";
import { getReviewedProductIds } from "../../domain/order/orderItems";
import { CustomerRepository } from "../customer/CustomerRepository";
import { ProductRepository } from "./ProductRepository";

type SentReview = { productId: number | string; contentReview: NewReview };

/** Checks the order first, because an earlier attempt without a response may have saved the review. */
export async function sendReview(sentReview: SentReview): Promise<unknown> {
  const { order_id, entity_pk_value } = sentReview.contentReview.review;
  const order = await CustomerRepository.create()
    .orderDetail(order_id)
    .catch(() => undefined);
  const isSaved = order !== undefined && getReviewedProductIds(order).includes(entity_pk_value);
  return isSaved ? undefined : ProductRepository.create().addProductReviews(sentReview);
}
