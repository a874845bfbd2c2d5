import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { appEvents } from "../../platform/appEvents";
import { mergeCart } from "../../state/cart";
import { getString } from "../../theme/getString";
import { findSavedOrder, saveOrder } from "../checkout/savedOrders";
import { signOut } from "../signOut";
import {
  createErrorResponse,
  flushPendingWork,
  RawResponse,
  respondInTurn,
  type SentRequest,
  signInTestMember,
  testShop,
} from "../testShop";

const GUEST_CART = "GET rest/V2/guest-carts/g1";
const MERGE = "PUT rest/V1/carts/mine/merge/42";
const CREATE_CART = "POST rest/V1/carts/mine";

const showMessage = jest.fn();
appEvents.on("failure", showMessage);
beforeEach(() => showMessage.mockReset());

const MEMBER_ID = 57;
const OTHER_MEMBER_ID = 58;

async function openTestShop(responses: Parameters<typeof testShop>[0]) {
  const shop = testShop({ [CREATE_CART]: 7, ...responses });
  CartHelper.setGuestCartId("g1");
  /** Signs the member in, and merges what is left in the guest's cart, as each app launch does. */
  const signIn = async (customerId = MEMBER_ID) => {
    await signInTestMember();
    CustomerHelper.setUserId(customerId);
    const cartId = CartHelper.guestCartId();
    if (cartId) shop.store.dispatch(mergeCart({ customerId, storeId: 1, cartId }));
    await flushPendingWork();
  };
  await signIn();
  return { ...shop, signIn };
}

const guestCart = { id: 42, items: [{ item_id: 1, qty: 1 }] };
const noResponse = createErrorResponse(504);
const gatewayPage = new RawResponse(404, "<html><h1>404 Not Found</h1></html>");
const noRoute = createErrorResponse(404, "No such route.");

test.each<
  [
    name: string,
    cartResponses: unknown[],
    mergeResponses: unknown[],
    requestCount: number,
    remainingCart: string,
    newCart?: unknown,
  ]
>([
  ["is merged after loading it at the second attempt", [createErrorResponse(503), guestCart], [true], 1, ""],
  ["is merged at the second attempt", [guestCart], [createErrorResponse(500), true], 2, ""],
  ["isn't merged twice if only the response got lost", [guestCart, createErrorResponse(404)], [noResponse], 1, ""],
  [
    "isn't merged twice if the first attempt succeeds late",
    [guestCart, guestCart, createErrorResponse(404)],
    [noResponse, createErrorResponse(404)],
    2,
    "",
  ],
  ["isn't merged after it was ordered", [{ ...guestCart, is_active: false }], [], 0, ""],
  [
    "waits for the next app launch after two failures",
    [guestCart],
    [createErrorResponse(500, "Sibuk"), createErrorResponse(429), true],
    2,
    "g1",
  ],
  ["waits for the next app launch if it can't be loaded", [noResponse, noResponse, guestCart], [true], 0, "g1"],
  ["waits while a gateway sends its own 404 page", [gatewayPage, gatewayPage, guestCart], [true], 0, "g1"],
  ["waits while the back end has no cart routes", [noRoute, guestCart], [true], 0, "g1", respondInTurn(noRoute, 7)],
])("a guest's cart %s", async (_name, cartResponses, mergeResponses, requestCount, remainingCart, newCart = 7) => {
  const { sent, signIn } = await openTestShop({
    [GUEST_CART]: respondInTurn(...cartResponses),
    [MERGE]: respondInTurn(...mergeResponses),
    [CREATE_CART]: newCart,
  });
  expect([sent(/merge/).length, CartHelper.guestCartId()]).toEqual([requestCount, remainingCart]);
  expect(showMessage.mock.calls).toEqual(remainingCart ? [[getString("guestCartNotMerged")]] : []);
  await signIn();
  expect([sent(/merge/).length, CartHelper.guestCartId()]).toEqual([requestCount + (remainingCart ? 1 : 0), ""]);
});

test("forgets an unconfirmed order of a cart that is merged", async () => {
  saveOrder({ cartId: "g1", memberId: "", guestEmail: "ani@contoh.id", state: "unknown" });
  await openTestShop({ [GUEST_CART]: guestCart, [MERGE]: true });
  expect(findSavedOrder(() => true)).toBeUndefined();
});

const blouse = { item_id: 1, sku: "S-1-M", name: "Blus", qty: 2, extension_attributes: { product: { sku: "S-1" } } };
const skirt = { item_id: 2, sku: "S-2-L", name: "Rok", qty: 1, extension_attributes: { product: { sku: "S-2" } } };
const soldOut = createErrorResponse(400, "Habis.");

/**
 * The member's cart contains a blouse. The back end rejects the first merge of the whole cart, so the items are sent
 * one by one. `respond` handles the request for each item.
 */
async function mergeItemsOneByOne(
  respond: (add: () => unknown, sku: string) => unknown,
  { onMemberCartLoaded = () => {}, voucherResponses = {} } = {},
) {
  const memberItems = [{ ...blouse, item_id: 8, qty: 1 }];
  let guestItems = [blouse, skirt];
  const merge = () => {
    memberItems.push(...guestItems);
    guestItems = [];
    return true;
  };
  const mergeResponses = [() => soldOut, merge];
  const remove = ({ request }: SentRequest) => {
    guestItems = guestItems.filter(({ item_id }) => !request.endsWith(`/${item_id}`));
    return true;
  };
  const shop = await openTestShop({
    [GUEST_CART]: () => ({ id: 42, items: guestItems }),
    [MERGE]: () => (mergeResponses.shift() ?? merge)(),
    "GET rest/V2/carts/mine": () => {
      onMemberCartLoaded();
      return { id: 7, items: memberItems };
    },
    "POST rest/V1/carts/mine/items": ({ body }: SentRequest) => {
      const { cartItem } = body as { cartItem: typeof blouse };
      return respond(() => memberItems.push(cartItem), cartItem.sku);
    },
    "DELETE rest/V1/guest-carts/g1/items/1": remove,
    "DELETE rest/V1/guest-carts/g1/items/2": remove,
    "POST rest/V1/wishlists/S-1": true,
    "POST rest/V1/wishlists/S-2": true,
    ...voucherResponses,
  });
  const getQuantity = ({ sku }: typeof blouse) =>
    memberItems.reduce((sum, item) => sum + (item.sku === sku ? item.qty : 0), 0);
  const addOneOfEach = () => {
    guestItems = guestItems.map((item) => ({ ...item, qty: item.qty + 1 }));
  };
  return {
    ...shop,
    memberItems,
    addOneOfEach,
    /**
     * Returns the quantities of blouses and skirts in the member's cart, and the id of the guest's cart if it still
     * exists.
     */
    getOutcome: () => [getQuantity(blouse), getQuantity(skirt), CartHelper.guestCartId()],
  };
}

test("moves items that can't be bought to the wishlist, and names them", async () => {
  const { sent, getOutcome } = await mergeItemsOneByOne((add, sku) => (sku === skirt.sku ? soldOut : add()));
  expect(getOutcome()).toEqual([3, 0, ""]);
  expect(sent(/POST .*wishlists/)).toEqual(["POST rest/V1/wishlists/S-2"]);
  expect(showMessage.mock.calls).toEqual([[getString("itemsMovedToWishlist", { names: "Rok" })]]);
});

const createVariant = (sku: string, size: string, status: number) => ({
  sku,
  status,
  custom_attributes: [{ attribute_code: "size", value: size }],
});
const configurable_item_options = [{ option_id: "143", option_value: 168 }];

test.each([
  [
    "their product and size, and by their own SKU if that size isn't sold any more",
    [createVariant("WJ01-S", "167", 2), createVariant("WJ01-M", "168", 1)],
    [{ sku: "WJ01-S" }, { sku: "WJ01", product_option: { extension_attributes: { configurable_item_options } } }],
  ],
  ["their own SKU if the sizes can't be loaded", createErrorResponse(500), [{ sku: "WJ01-S" }, { sku: "WJ01-M" }]],
])("adds clothes by %s", async (_name, variants, addedItems) => {
  const configurable_product_options = [
    { label: "Size", attribute_id: "143", values: [{ value_index: 167 }, { value_index: 168 }] },
  ];
  const product = { sku: "WJ01", type_id: "configurable", extension_attributes: { configurable_product_options } };
  const items = ["WJ01-S", "WJ01-M"].map((sku, item_id) => ({ item_id, sku, extension_attributes: { product } }));
  const { requests } = await openTestShop({
    [GUEST_CART]: { id: 42, items: items.map((item) => ({ ...item, qty: 2 })) },
    [MERGE]: soldOut,
    "GET rest/V2/carts/mine": { id: 7, items: [] },
    "GET /rest/V1/configurable-products/WJ01/children": variants,
    "POST rest/V1/carts/mine/items": true,
    "DELETE rest/V1/guest-carts/g1/items/0": true,
    "DELETE rest/V1/guest-carts/g1/items/1": true,
  });
  // The shopper must not wait for the sizes of each item in turn.
  await jest.advanceTimersByTimeAsync(11_000);
  expect(requests.flatMap(({ body }) => (body as { cartItem?: object } | undefined)?.cartItem ?? [])).toEqual(
    addedItems.map((item) => ({ ...item, qty: 2, quote_id: 7 })),
  );
});

const COUPONS = "PUT rest/V1/carts/mine/coupons";

test.each([
  ["adds one voucher after the other", true, ["HEMAT25", "HEMAT25,ONGKIRGRATIS"], []],
  [
    "waits until the back end responds",
    respondInTurn(noResponse, noResponse, true),
    ["HEMAT25", "HEMAT25", "HEMAT25", "HEMAT25,ONGKIRGRATIS"],
    [],
  ],
  [
    "restores the member's if the back end rejects one and removes them",
    createErrorResponse(404, "The coupon code isn't valid. Verify the code and try again."),
    ["HEMAT25", "GAJIAN", "ONGKIRGRATIS"],
    [getString("voucherInvalid")],
  ],
])("replaces the member's vouchers with the guest's, and %s", async (_name, firstResponse, sentCodes, messages) => {
  const voucherResponses = {
    "GET rest/V2/guest-carts/g1/totals": { items: [], coupon_applied: ["HEMAT25", "ONGKIRGRATIS"] },
    "GET rest/V2/carts/mine/totals": respondInTurn({ items: [], coupon_applied: ["GAJIAN"] }, { items: [] }),
    [`${COUPONS}/HEMAT25`]: firstResponse,
    [`${COUPONS}/HEMAT25,ONGKIRGRATIS`]: true,
    [`${COUPONS}/ONGKIRGRATIS`]: true,
  };
  const { sent } = await mergeItemsOneByOne((add) => add(), { voucherResponses });
  await jest.advanceTimersByTimeAsync(5000);
  expect(sent(/PUT .*coupons/)).toEqual(sentCodes.map((codes) => `${COUPONS}/${codes}?on_cart=1`));
  expect(showMessage.mock.calls.flat()).toEqual(messages);
});

test.each([
  ["the response got lost", 1, (add: () => void) => add()],
  ["the request got lost", 1, () => {}],
  ["the request got lost twice", 2, () => {}],
])("adds an item once if %s", async (_name, failureCount, handleRequest) => {
  let remainingFailures = failureCount;
  const { signIn, getOutcome } = await mergeItemsOneByOne((add, sku) => {
    if (sku !== blouse.sku || remainingFailures === 0) return add();
    remainingFailures--;
    handleRequest(add);
    return noResponse;
  });
  await signIn();
  expect(getOutcome()).toEqual([3, 1, ""]);
});

test("adds an item that the member has also added since another item failed", async () => {
  let isOffline = true;
  const { signIn, getOutcome, memberItems } = await mergeItemsOneByOne((add) => (isOffline ? noResponse : add()));
  isOffline = false;
  memberItems.push(skirt);
  await signIn();
  expect(getOutcome()).toEqual([3, 2, ""]);
});

test("adds what the guest has put into the cart after a lost response", async () => {
  let isResponseLost = true;
  const { signIn, getOutcome, addOneOfEach } = await mergeItemsOneByOne((add) => {
    add();
    return isResponseLost ? noResponse : true;
  });
  signOut();
  addOneOfEach();
  isResponseLost = false;
  await signIn();
  // `addOneOfEach` raises the quantities in the guest's cart. The blouses had already been moved, so only the skirt was
  // still there.
  expect(getOutcome()).toEqual([3, 2, ""]);
});

test("doesn't add an item twice if a response gets lost after a rejected item", async () => {
  let isResponseLost = true;
  const { getOutcome } = await mergeItemsOneByOne((add, sku) => {
    if (sku === blouse.sku) return soldOut;
    add();
    if (!isResponseLost) return true;
    isResponseLost = false;
    return noResponse;
  });
  expect(getOutcome()).toEqual([1, 1, ""]);
});

test("keeps the guest's cart after signing out while the member's cart is loading", async () => {
  const { sent, getOutcome } = await mergeItemsOneByOne(() => true, { onMemberCartLoaded: signOut });
  expect(getOutcome()).toEqual([1, 0, "g1"]);
  expect(sent(/(POST|DELETE) .*items/)).toEqual([]);
});

test("keeps the remaining items in the guest's cart after signing out during the merge", async () => {
  const { sent, getOutcome } = await mergeItemsOneByOne((add) => {
    signOut();
    return add();
  });
  expect(getOutcome()).toEqual([3, 0, "g1"]);
  expect(sent(/(POST|DELETE) .*items/)).toEqual([
    "POST rest/V1/carts/mine/items",
    "DELETE rest/V1/guest-carts/g1/items/1",
  ]);
});

test("adds only the missing items after signing out and in again", async () => {
  let isResponseLost = true;
  const { signIn, getOutcome } = await mergeItemsOneByOne((add) => {
    add();
    return isResponseLost ? noResponse : true;
  });
  signOut();
  isResponseLost = false;
  await signIn();
  expect(getOutcome()).toEqual([3, 1, ""]);
});

test("adds all items to the cart of another member who signs in after an unfinished merge", async () => {
  let isOffline = true;
  const { signIn, getOutcome, memberItems } = await mergeItemsOneByOne((add) => (isOffline ? noResponse : add()));
  signOut();
  isOffline = false;
  // The other member already has blouses. The application must not mistake them for the guest's blouses.
  memberItems.push(blouse);
  await signIn(OTHER_MEMBER_ID);
  expect(getOutcome()).toEqual([5, 1, ""]);
});
