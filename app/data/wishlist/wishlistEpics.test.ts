import { getWishlist, selectGetWishlist } from "../../state/wishlist";
import { settled, testShop } from "../testShop";

test("each entry of the wishlist gets its product, unless the shop no longer has it", async () => {
  const { store, sent } = testShop({
    "GET rest/V1/wishlists": [
      { wishlist_item_id: 1, product_id: "12" },
      { wishlist_item_id: 2, product_id: "13" },
    ],
    "GET rest/V1/products": { items: [{ id: 12, name: "Kemeja" }] },
  });
  store.dispatch(getWishlist());
  await settled();
  expect(selectGetWishlist(store.getState()).data).toMatchObject([
    { wishlist_item_id: "1", product: { id: 12, name: "Kemeja" } },
    { wishlist_item_id: "2", product: undefined },
  ]);
  expect(sent()[1]).not.toContain("page_size");
});
