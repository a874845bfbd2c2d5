import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { appEvents } from "../../platform/appEvents";
import { mergeCart } from "../../state/cart";
import { getString } from "../../theme/getString";
import { findSavedOrder, saveOrder } from "../checkout/savedOrders";
import { signOut } from "../signOut";
import {
  errorResponse,
  flushPendingWork,
  respondInTurn,
  type SentRequest,
  signInTestMember,
  testShop,
} from "../testShop";

const GUESTS = "GET rest/V2/guest-carts/g1";
const MERGE = "PUT rest/V1/carts/mine/merge/42";
const NEW_CART = "POST rest/V1/carts/mine";

const report = jest.fn();
appEvents.on("failure", report);
beforeEach(() => report.mockReset());

async function openShop(answers: Parameters<typeof testShop>[0]) {
  const shop = testShop({ [NEW_CART]: 7, ...answers });
  CartHelper.setGuestCartId("g1");
  /** Signs in, which also happens at each app launch. The application then merges what is left in the guest's cart. */
  const start = async (customerId = 57) => {
    await signInTestMember();
    CustomerHelper.setUserId(customerId);
    const cartId = CartHelper.guestCartId();
    if (cartId) shop.store.dispatch(mergeCart({ customerId, storeId: 1, cartId }));
    await flushPendingWork();
  };
  await start();
  return { ...shop, start };
}

const filled = { id: 42, items: [{ item_id: 1, qty: 1 }] };
const lost = errorResponse(504);
const missing = errorResponse(404, "No such route.");

test.each<[name: string, looks: unknown[], merges: unknown[], tries: number, kept: string, newCart?: unknown]>([
  ["comes along when it can be read at second sight", [errorResponse(503), filled], [true], 1, ""],
  ["comes along by a second try", [filled], [errorResponse(500), true], 2, ""],
  ["doesn't double when only the answer got lost", [filled, errorResponse(404)], [lost], 1, ""],
  [
    "doesn't double when the first try ends late",
    [filled, filled, errorResponse(404)],
    [lost, errorResponse(404)],
    2,
    "",
  ],
  ["stays away once it has been ordered", [{ ...filled, is_active: false }], [], 0, ""],
  [
    "waits for the next start after two failures",
    [filled],
    [errorResponse(500, "Sibuk"), errorResponse(429), true],
    2,
    "g1",
  ],
  ["waits for the next start when it can't be read", [lost, lost, filled], [true], 0, "g1"],
  ["waits while the back end knows no carts at all", [missing, filled], [true], 0, "g1", respondInTurn(missing, 7)],
])("a guest's cart %s", async (_name, looks, merges, tries, kept, newCart = 7) => {
  const answers = { [GUESTS]: respondInTurn(...looks), [MERGE]: respondInTurn(...merges), [NEW_CART]: newCart };
  const { sent, start } = await openShop(answers);
  expect([sent(/merge/).length, CartHelper.guestCartId()]).toEqual([tries, kept]);
  expect(report.mock.calls).toEqual(kept ? [[getString("guestCartNotMerged")]] : []);
  await start();
  expect([sent(/merge/).length, CartHelper.guestCartId()]).toEqual([tries + (kept ? 1 : 0), ""]);
});

test("of goods that come along the next start doesn't tell that they were ordered", async () => {
  saveOrder({ cartId: "g1", memberId: "", guestEmail: "ani@contoh.id", state: "unknown" });
  await openShop({ [GUESTS]: filled, [MERGE]: true });
  expect(findSavedOrder(() => true)).toBeUndefined();
});

const blouse = { item_id: 1, sku: "S-1-M", name: "Blus", qty: 2, extension_attributes: { product: { sku: "S-1" } } };
const skirt = { item_id: 2, sku: "S-2-L", name: "Rok", qty: 1, extension_attributes: { product: { sku: "S-2" } } };
const soldOut = errorResponse(400, "Habis.");

/**
 * The member's cart contains a blouse. The back end rejects the first merge of the whole cart, so that the items are
 * sent one by one. `answer` responds to each of them.
 */
async function openRefused(answer: (add: () => unknown, sku: string) => unknown, onRead = () => {}, vouchers = {}) {
  const own = [{ ...blouse, item_id: 8, qty: 1 }];
  let guests = [blouse, skirt];
  const merge = () => {
    own.push(...guests);
    guests = [];
    return true;
  };
  const merges = [() => soldOut, merge];
  const remove = ({ request }: SentRequest) => {
    guests = guests.filter(({ item_id }) => !request.endsWith(`/${item_id}`));
    return true;
  };
  const shop = await openShop({
    [GUESTS]: () => ({ id: 42, items: guests }),
    [MERGE]: () => (merges.shift() ?? merge)(),
    "GET rest/V2/carts/mine": () => {
      onRead();
      return { id: 7, items: own };
    },
    "POST rest/V1/carts/mine/items": ({ body }: SentRequest) => {
      const { cartItem } = body as { cartItem: typeof blouse };
      return answer(() => own.push(cartItem), cartItem.sku);
    },
    "DELETE rest/V1/guest-carts/g1/items/1": remove,
    "DELETE rest/V1/guest-carts/g1/items/2": remove,
    "POST rest/V1/wishlists/S-1": true,
    "POST rest/V1/wishlists/S-2": true,
    ...vouchers,
  });
  const pieces = ({ sku }: typeof blouse) => own.reduce((sum, line) => sum + (line.sku === sku ? line.qty : 0), 0);
  const addOneOfEach = () => {
    guests = guests.map((line) => ({ ...line, qty: line.qty + 1 }));
  };
  return { ...shop, own, addOneOfEach, outcome: () => [pieces(blouse), pieces(skirt), CartHelper.guestCartId()] };
}

test("each line comes along that can be bought, and the others are in the wishlist and named", async () => {
  const { sent, outcome } = await openRefused((add, sku) => (sku === skirt.sku ? soldOut : add()));
  expect(outcome()).toEqual([3, 0, ""]);
  expect(sent(/POST .*wishlists/)).toEqual(["POST rest/V1/wishlists/S-2"]);
  expect(report.mock.calls).toEqual([[getString("itemsMovedToWishlist", { names: "Rok" })]]);
});

const COUPONS = "PUT rest/V1/carts/mine/coupons";

test.each([
  ["all of them", true, true, ["HEMAT25", "HEMAT25,ONGKIRGRATIS"], []],
  [
    "the others if the back end refuses one",
    errorResponse(400, "Belum bisa."),
    true,
    ["HEMAT25", "ONGKIRGRATIS"],
    ["Belum bisa."],
  ],
])("a guest's vouchers replace the member's: %s", async (_name, first, second, applied, messages) => {
  const { sent } = await openRefused((add) => add(), undefined, {
    "GET rest/V2/guest-carts/g1/totals": { items: [], coupon_applied: ["HEMAT25", "ONGKIRGRATIS"] },
    "GET rest/V2/carts/mine/totals": { items: [], coupon_applied: ["GAJIAN"] },
    [`${COUPONS}/HEMAT25`]: first,
    [`${COUPONS}/HEMAT25,ONGKIRGRATIS`]: second,
    [`${COUPONS}/ONGKIRGRATIS`]: second,
  });
  expect(sent(/PUT .*coupons/)).toEqual(applied.map((codes) => `${COUPONS}/${codes}?on_cart=1`));
  expect(report.mock.calls.flat()).toEqual(messages);
});

test.each([
  ["has arrived without an answer", 1, (add: () => void) => add()],
  ["got lost", 1, () => {}],
  ["got lost twice", 2, () => {}],
])("a line that %s is there once in the end", async (_name, times, lose) => {
  let left = times;
  const { start, outcome } = await openRefused((add, sku) => {
    if (sku !== blouse.sku || left === 0) return add();
    left--;
    lose(add);
    return lost;
  });
  await start();
  expect(outcome()).toEqual([3, 1, ""]);
});

test("what a guest has chosen more of after a lost answer comes along too", async () => {
  let isLost = true;
  const { start, outcome, addOneOfEach } = await openRefused((add) => {
    add();
    return isLost ? lost : true;
  });
  signOut();
  addOneOfEach();
  isLost = false;
  await start();
  // Only the skirt was still in the guest's cart.
  expect(outcome()).toEqual([3, 2, ""]);
});

test("a lost answer after a line that can't be bought doubles nothing", async () => {
  let isLost = true;
  const { outcome } = await openRefused((add, sku) => {
    if (sku === blouse.sku) return soldOut;
    add();
    if (!isLost) return true;
    isLost = false;
    return lost;
  });
  expect(outcome()).toEqual([1, 1, ""]);
});

test("who signs out while the member's cart is read finds the guest's as it was", async () => {
  const { sent, outcome } = await openRefused(() => true, signOut);
  expect(outcome()).toEqual([1, 0, "g1"]);
  expect(sent(/(POST|DELETE) .*items/)).toEqual([]);
});

test("who signs out while the lines are on their way keeps the rest as a guest", async () => {
  const { sent, outcome } = await openRefused((add) => {
    signOut();
    return add();
  });
  expect(outcome()).toEqual([3, 0, "g1"]);
  expect(sent(/(POST|DELETE) .*items/)).toEqual([
    "POST rest/V1/carts/mine/items",
    "DELETE rest/V1/guest-carts/g1/items/1",
  ]);
});

test.each([
  ["another member's cart", 58, false, 5],
  ["the same member's", 57, true, 3],
])("after a sign-out %s is told from it", async (_name, customerId, hasArrived, blouses) => {
  let isLost = true;
  const { start, outcome, own } = await openRefused((add) => {
    if (!isLost || hasArrived) add();
    return isLost ? lost : true;
  });
  signOut();
  isLost = false;
  if (customerId !== 57) own.push(blouse);
  await start(customerId);
  expect(outcome()).toEqual([blouses, 1, ""]);
});
