import type { Product } from "../domain/catalog/Product";
import { cardStore } from "./cardStore";
import { cart, getCart, selectGetCart, updateCartItem } from "./cart";
import { checkout, getCardToken } from "./checkout";
import { cms, getCmsBlock, selectGetCmsBlock } from "./cms";
import { coupon } from "./coupon";
import { customer, refreshProfile } from "./customer";
import { notification } from "./notification";
import { order } from "./order";
import {
  clearGetProductFromCatId,
  getProductFromCatId,
  loadMoreProductFromCatId,
  product,
  selectProductFromCatId,
  selectSearchProductIds,
} from "./product";
import type { Action, SliceState } from "./ReducerHelper";
import { wishlist } from "./wishlist";

type Group = Record<string, SliceState>;
type Feature = {
  creators: Record<string, { type: string; successType?: string }>;
  reducer: (state: Group | undefined, action: Action) => Group;
};

const reduceActions = ({ reducer }: Feature, ...actions: Action[]) =>
  actions.reduce<Group>(reducer, reducer(undefined, { type: "start" }));

test("keeps the last response while the next request is running, and if it fails", () => {
  const loadedCart = { id: 7 } as Parameters<typeof getCart.success>[0];
  const error = { status: 500, message: "closed", code: 0 };
  const read = (...actions: Action[]) => selectGetCart({ cartReducers: reduceActions(cart, ...actions) });
  const loaded = getCart.success(loadedCart);
  expect(read(loaded, getCart())).toMatchObject({
    data: loadedCart,
    isFetching: true,
    success: false,
    status: "fetching",
  });
  expect(read(loaded, getCart(), getCart.failure(error))).toMatchObject({ data: loadedCart, isFetching: false, error });
  expect(read(getCart.failure(error), getCart()).error).toBeUndefined();
  // @ts-expect-error: the change has to name the cart item.
  updateCartItem({ sku: "shirt", qty: 2 });
  // @ts-expect-error: a cart has no such field.
  expect(read(loaded).data?.wheels).toBeUndefined();
});

test("also stores the pages of a listing in the slice of the search, and replaces the filters with each page", () => {
  const page = (ids: number[], filter_groups?: []) => {
    const byId = Object.fromEntries(ids.map((id) => [id, { id } as Product]));
    return { byId, ids, total_count: 9, filter_groups };
  };
  const loadTwoPages = [
    getProductFromCatId(3, 1, 2),
    getProductFromCatId.success(page([1, 2], []), { isAppend: false, canLoadMore: true }),
    loadMoreProductFromCatId(3, 2, 2),
    getProductFromCatId.success(page([2, 3]), { isAppend: true, canLoadMore: false }),
  ];
  const state = (...actions: Action[]) => ({
    catalogReducers: { productReducers: reduceActions(product, ...actions) },
  });
  for (const select of [selectProductFromCatId, selectSearchProductIds]) {
    const slice = select(state(...loadTwoPages));
    // The back end can send a product again on the next page. `usePages` removes the duplicates.
    expect(slice).toMatchObject({ data: { ids: [1, 2, 2, 3], total_count: 9 }, canLoadMore: false });
  }
  expect(selectProductFromCatId(state(...loadTwoPages)).data?.filter_groups).toBeUndefined();
  const clearedState = state(...loadTwoPages, clearGetProductFromCatId());
  expect(selectProductFromCatId(clearedState)).toEqual(selectProductFromCatId(state()));
});

test("doesn't keep a content block when another one is requested", () => {
  const terms = getCmsBlock.success({ type: "terms" });
  const read = (...actions: Action[]) => selectGetCmsBlock({ cmsReducers: reduceActions(cms, ...actions) }).data;
  expect(read(getCmsBlock("terms"), terms, getCmsBlock("terms"))).toEqual({ type: "terms" });
  expect(read(getCmsBlock("terms"), terms, getCmsBlock("privacy"))).toBeUndefined();
});

test("doesn't store the fields of a card in any slice", () => {
  const card = { card_number: "4811111111111114", card_cvv: "123", card_exp_month: "01", card_exp_year: "2030" };
  expect(JSON.stringify(reduceActions(checkout, getCardToken(card)))).not.toContain("4811");
});

// Don't add slices with the member's data. The next person who uses the device could see it.
const accountSlicesKeptAfterSignOut = [
  "sendOTPReducer",
  "resendTavoOtpReducer",
  "requestTavoOtpReducer",
  "requestForgotPasswordTavoOtpReducer",
  "countryCodeReducer",
  "getOtpCountDownConfigReducer",
];

test.each<[string, Feature, keptSlices: string[]]>([
  ["cart", cart, []],
  ["wishlist", wishlist, []],
  ["vouchers", coupon, []],
  ["saved cards", cardStore, []],
  ["checkout", checkout, ["savedCheckoutChoicesReducer"]],
  ["returns", order, []],
  ["notifications", notification, []],
  ["account", customer, accountSlicesKeptAfterSignOut],
])("signing out deletes the member's data: %s", (_name, feature, keptSlices) => {
  const responses = Object.values(feature.creators).map(({ type, successType = type }) => ({ type: successType }));
  const slices = Object.entries(reduceActions(feature, ...responses, refreshProfile()));
  const isReset = ({ actionType }: SliceState) => actionType === "";
  expect(slices.filter(([, slice]) => !isReset(slice)).map(([key]) => key)).toEqual(keptSlices);
});
