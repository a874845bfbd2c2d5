import type { Customer } from "../../../domain/member/memberRecords";
import { createReview, getReviewedProductId, getStarsAfterTap } from "./reviewRules";

test.each([
  ["fills the stars up to the tapped one", 1, 4, 4],
  ["clears the tapped star and those after it", 4, 3, 2],
  ["changes nothing after a tap on the first star", 3, 1, 3],
  ["keeps the only star", 1, 1, 1],
])("%s", (_name, stars, tappedStar, expected) => expect(getStarsAfterTap(stars, tappedStar)).toBe(expected));

test("creates a review of the parent product, with a masked name if the member wants that", () => {
  const variantInfo = { extension_attributes: { product_info: { id: 12 } } };
  const productId = getReviewedProductId({ item_id: 1, parent_item: { product_id: 7 }, ...variantInfo });
  const budi = { id: 57, firstname: "Budi", lastname: "Santoso" } as Customer;
  const formValues = { stars: 4, content: "Adem", isAnonymous: true };
  expect(createReview(formValues, productId, 900, budi).review).toEqual({
    title: "Adem",
    detail: "Adem",
    nickname: "B***i",
    customer_id: 57,
    ratings: [{ rating_name: "Quality", percent: 80, value: 4 }],
    review_entity: "product",
    entity_pk_value: 7,
    order_id: 900,
  });
  expect(getReviewedProductId({ item_id: 1, ...variantInfo })).toBe("12");
  expect(createReview({ ...formValues, isAnonymous: false }, "12", 900, budi).review.nickname).toBe("Budi");
});
