import { addProductReviews } from "../../state/product";
import { flushPendingWork, RawResponse, respondInTurn, testShop } from "../testShop";

test("doesn't send a review again if the order shows that it was saved", async () => {
  const createOrder = (is_customer_reviewed: unknown) => ({
    entity_id: 900,
    items: [{ item_id: 2, parent_item: { product_id: 7 }, extension_attributes: { is_customer_reviewed } }],
  });
  const { store, sent } = testShop({
    "GET rest/V1/orders/guest/detail-by-id": respondInTurn(createOrder("0"), createOrder("1")),
    "POST rest/V1/products/7/reviews": new RawResponse(0),
  });
  const review = { review: { entity_pk_value: 7, order_id: 900 } } as Parameters<typeof addProductReviews>[1];
  for (const _attempt of [1, 2]) {
    store.dispatch(addProductReviews("7", review));
    await flushPendingWork();
  }
  expect(sent(/^POST/)).toHaveLength(1);
});
