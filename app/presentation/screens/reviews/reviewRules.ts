import { RATING_NAME } from "../../../config/catalogConstants";
import type { NewReview } from "../../../domain/catalog/contentRecords";
import type { ProductReviewItemModel } from "../../../domain/catalog/Listing";
import { MAX_STARS } from "../../../domain/catalog/reviewStars";
import type { Customer } from "../../../domain/member/memberRecords";
import { getProductPageId } from "../../../domain/order/orderItems";
import type { OrderItem } from "../../../domain/order/orderRecords";

export const getReviewStars = ({ ratings }: ProductReviewItemModel): number =>
  ratings.find(({ rating_name }) => rating_name === RATING_NAME.QUALITY)?.value ?? 0;

/** A tap on a filled star clears that star and all stars after it. The first star can't be cleared. */
export const getStarsAfterTap = (stars: number, tappedStar: number): number => {
  if (tappedStar > stars) return tappedStar;
  return tappedStar === 1 ? stars : tappedStar - 1;
};

/** "Budi" becomes "B***i". */
export const maskName = (name = ""): string => `${name.at(0) ?? ""}***${name.at(-1) ?? ""}`;

export const getReviewedProductId = (item: OrderItem): string => String(getProductPageId(item));

export type ReviewFormValues = { stars: number; content: string; isAnonymous: boolean };

export function createReview(
  { stars, content, isAnonymous }: ReviewFormValues,
  productId: string,
  orderId: number,
  customer?: Customer,
): NewReview {
  return {
    review: {
      title: content,
      detail: content,
      nickname: isAnonymous ? maskName(customer?.firstname) : (customer?.firstname ?? ""),
      customer_id: customer?.id,
      ratings: [{ rating_name: RATING_NAME.QUALITY, percent: (stars * 100) / MAX_STARS, value: stars }],
      review_entity: "product",
      entity_pk_value: Number(productId),
      order_id: orderId,
    },
  };
}
