import type { Customer } from "../../../domain/member/memberRecords";
import { createReview, getReviewedProductId, getStarsAfterTap, percentToStars } from "./reviewRules";

test("fills the stars up to the tapped one, clears filled stars, and keeps at least one", () => {
  const taps = [4, 4, 1, 2, 1, 5];
  let stars = 1;
  expect(taps.map((star) => (stars = getStarsAfterTap(stars, star)))).toEqual([4, 3, 3, 1, 1, 5]);
});

test.each([
  ["80", 4],
  ["81", 5],
  ["0", 0],
  ["", 0],
  [undefined, 0],
])("converts an average of %s percent into %s stars", (percent, stars) => expect(percentToStars(percent)).toBe(stars));

test("creates a review of the parent product, with a masked name if the member wants that", () => {
  const info = { extension_attributes: { product_info: { id: 12 } } };
  const productId = getReviewedProductId({ item_id: 1, parent_item: { product_id: 7 }, ...info });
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
  expect(getReviewedProductId({ item_id: 1, ...info })).toBe("12");
  expect(createReview({ ...formValues, isAnonymous: false }, "12", 900, budi).review.nickname).toBe("Budi");
});
