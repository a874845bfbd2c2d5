import { deleteItemFromWishlist, getWishlist, selectGetWishlist } from "../../state/wishlist";
import { flushPendingWork, respondInTurn, type SentRequest, testShop } from "../testShop";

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
  expect(sent(/products/)).toEqual([expect.stringContaining("page_size%5D=20")]);
});

test("loads a long wishlist in parts, because the back end limits the size of a list", async () => {
  const { store } = testShop({
    "GET rest/V1/wishlists": Array.from({ length: 230 }, (_none, index) => ({
      wishlist_item_id: index + 1,
      product_id: index + 1,
    })),
    "GET rest/V1/products": ({ request }: SentRequest) => {
      const query = new URLSearchParams(request.split("?")[1]);
      const ids = query.get("searchCriteria[filter_groups][0][filters][0][value]")?.split(",") ?? [];
      const size = Math.min(100, Number(query.get("searchCriteria[page_size]") ?? 20));
      return { items: ids.slice(0, size).map((id) => ({ id })) };
    },
  });
  store.dispatch(getWishlist());
  await flushPendingWork();
  const productIds = selectGetWishlist(store.getState()).data?.map(({ product }) => product?.id);
  expect(productIds).toEqual(Array.from({ length: 230 }, (_none, index) => index + 1));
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
