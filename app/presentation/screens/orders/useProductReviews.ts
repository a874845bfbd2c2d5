import { useState } from "react";
import { getProductPageId, getReviewedProductIds } from "../../../domain/order/orderItems";
import type { Order, OrderItem } from "../../../domain/order/orderRecords";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { useSignedIn } from "../../components/base/useSignedIn";
import { canReviewProduct } from "./orderRules";

export type ProductReviews = ReturnType<typeof useProductReviews>;

/** Lets members review the products of an order. `reload` loads the order again. */
export function useProductReviews(reload: () => void) {
  const isSignedIn = useSignedIn();
  const [newlyReviewedIds, setNewlyReviewedIds] = useState<ReturnType<typeof getReviewedProductIds>>([]);
  return {
    canReview: (order: Order, item: OrderItem) => isSignedIn && canReviewProduct(order, item),
    isReviewed: (order: Order, item: OrderItem) =>
      [...getReviewedProductIds(order), ...newlyReviewedIds].includes(getProductPageId(item)),
    openForm: (order: Order, item: OrderItem) =>
      NavigationController.navigate(Routes.ReviewProduct, {
        product: item,
        entity_id: order.entity_id,
        onPress(isAccepted) {
          if (isAccepted) setNewlyReviewedIds((ids) => [...ids, getProductPageId(item)]);
          // If there was no response, the review may have been saved. The new order shows that.
          else reload();
        },
      }),
  };
}
