import { deleteItemFromWishlist, getWishlist, selectGetWishlist } from "../../state/wishlist";
import { flushPendingWork, respondInTurn, testShop } from "../testShop";

test("loads the products of all entries with one request, and keeps an entry whose product is no longer sold", async () => {
  const { store, sent } = testShop({
    "GET rest/V1/wishlists": [
      { wishlist_item_id: 1, product_id: "12" },
      { wishlist_item_id: 2, product_id: "13" },
    ],
    "GET rest/V1/products": { items: [{ id: 12, name: "Kemeja" }] },
  });
  store.dispatch(getWishlist());
  await flushPendingWork();
  expect(selectGetWishlist(store.getState()).data).toMatchObject([
    { wishlist_item_id: "1", product: { id: 12, name: "Kemeja" } },
    { wishlist_item_id: "2", product: undefined },
  ]);
  expect(sent(/products/)).toEqual([expect.not.stringContaining("page_size")]);
});

test("removes entries immediately, even if the new list takes long to load", async () => {
  const list = [1, 2, 3].map((id) => ({ wishlist_item_id: id, product_id: String(id) }));
  const { store } = testShop({
    "GET rest/V1/wishlists": respondInTurn(list, new Promise(() => {})),
    "GET rest/V1/products": { items: [] },
    "POST rest/V1/wishlists/remove": true,
  });
  store.dispatch(getWishlist());
  await flushPendingWork();
  store.dispatch(deleteItemFromWishlist("1,3"));
  await flushPendingWork();
  expect(selectGetWishlist(store.getState()).data).toMatchObject([{ wishlist_item_id: "2" }]);
});
