import fc from "fast-check";
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { dispatch } from "../../gateway/dispatch";
import { StorageGateway } from "../../gateway/StorageGateway";
import { getProfile, signIn } from "../../state/customer";
import { findSavedOrder, saveOrder } from "../checkout/savedOrders";
import { signOut } from "../signOut";
import {
  createErrorResponse,
  flushPendingWork,
  RawResponse,
  restartApp,
  type SentRequest,
  testShop,
} from "../testShop";

type Item = { item_id: number; sku: string; qty: number };
type Failure = { status: number; afterMs: number; processedAfterMs?: number };

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Simulates a slow back end, which reads the carts when a request arrives, but saves the change later. The first request
 * fails as described by the first entry of `failures`, the second request by the second entry, and so on. All later
 * requests succeed.
 */
function openSimulatedShop(
  guestItems: Item[],
  memberItems: Item[],
  soldOutSkus: string[],
  failures: (Failure | null)[],
) {
  const shop = { guestItems, memberItems, isGuestCartOpen: true, wishlist: [] as string[], failures: [...failures] };
  const addToMemberCart = (items: Item[]) => {
    for (const item of items)
      shop.memberItems = [...shop.memberItems, { ...item, item_id: 100 + shop.memberItems.length }];
  };
  const isSoldOut = ({ sku }: Item) => soldOutSkus.includes(sku);

  /** `receive` returns an error, or a function that saves the change and returns the response. */
  const respond = (receive: (sent: SentRequest) => RawResponse | (() => unknown)) => async (sent: SentRequest) => {
    const failure = shop.failures.shift();
    const isProcessed = !failure || failure.processedAfterMs !== undefined;
    const save = isProcessed ? receive(sent) : undefined;
    if (!failure) return typeof save === "function" ? save() : save;
    if (typeof save === "function") setTimeout(save, failure.processedAfterMs);
    await wait(failure.afterMs);
    return failure.status === 0 ? new RawResponse(0) : createErrorResponse(failure.status);
  };
  const toCart = (id: number, items: Item[]) => ({
    id,
    items: items.map((item) => ({ ...item, extension_attributes: { product: { sku: item.sku } } })),
  });
  const removeGuestItem = respond(({ request }) => () => {
    shop.guestItems = shop.guestItems.filter(({ item_id }) => !request.endsWith(`/${item_id}`));
    return true;
  });

  testShop({
    "POST rest/V2/integration/customer/token": { token: "C57" },
    "GET rest/V1/customers/me": respond(() => () => ({ id: 57, addresses: [] })),
    "GET rest/V2/guest-carts/g1": respond(() =>
      shop.isGuestCartOpen ? () => toCart(42, shop.guestItems) : createErrorResponse(404),
    ),
    "GET rest/V2/carts/mine": respond(() => () => toCart(7, shop.memberItems)),
    "POST rest/V1/carts/mine": respond(() => () => 7),
    "PUT rest/V1/carts/mine/merge/42": respond(() => {
      if (!shop.isGuestCartOpen) return createErrorResponse(404);
      const items = shop.guestItems;
      if (items.some(isSoldOut)) return createErrorResponse(400, "Habis.");
      return () => {
        addToMemberCart(items);
        shop.isGuestCartOpen = false;
        return true;
      };
    }),
    "POST rest/V1/carts/mine/items": respond(({ body }) => {
      const { cartItem } = body as { cartItem: Item };
      if (isSoldOut(cartItem)) return createErrorResponse(400, "Habis.");
      return () => {
        addToMemberCart([cartItem]);
        return cartItem;
      };
    }),
    "DELETE rest/V1/guest-carts/g1/items/1": removeGuestItem,
    "DELETE rest/V1/guest-carts/g1/items/2": removeGuestItem,
    "POST rest/V1/wishlists/S-1": respond(() => () => shop.wishlist.push("S-1")),
    "POST rest/V1/wishlists/S-2": respond(() => () => shop.wishlist.push("S-2")),
  });
  return shop;
}

async function passSeconds(seconds: number) {
  for (let second = 0; second < seconds; second++) {
    await jest.advanceTimersByTimeAsync(1000);
    await flushPendingWork();
  }
}

const signInMember = () => dispatch(signIn({ username: "sari@contoh.id", password: "rahasia" }));
/** `useGuestCartMerge` does the same when the cart opens. */
const openCart = () => CartHelper.isGuestCartUnmerged() && dispatch(getProfile());

const events = {
  openCart,
  restart: restartApp,
  async signOutAndIn() {
    signOut();
    await flushPendingWork();
    signInMember();
  },
};

const failure = fc.constantFrom<Failure | null>(
  null,
  { status: 503, afterMs: 100 },
  { status: 500, afterMs: 100, processedAfterMs: 50 },
  { status: 0, afterMs: 1000 },
  { status: 0, afterMs: 1000, processedAfterMs: 9000 },
  { status: 504, afterMs: 20_000 },
  { status: 504, afterMs: 20_000, processedAfterMs: 30_000 },
);

const scenarios = fc.record({
  failures: fc.array(failure, { maxLength: 12 }),
  steps: fc.array(fc.record({ afterSeconds: fc.nat(40), event: fc.constantFrom(...Object.values(events)) }), {
    maxLength: 4,
  }),
  soldOutSkus: fc.subarray(["S-1", "S-2"]),
  memberQuantity: fc.nat(2),
});

test("adds a guest's items to the member's cart exactly once, whatever request fails", async () => {
  const clearAttempt = () => new StorageGateway().clear(MEMORY_GATEWAY.UNFINISHED_CART_MERGE);
  jest.spyOn(console, "warn").mockImplementation(() => {});
  await fc.assert(
    fc.asyncProperty(scenarios, async ({ failures, steps, soldOutSkus, memberQuantity }) => {
      const guestItems = [
        { item_id: 1, sku: "S-1", qty: 2 },
        { item_id: 2, sku: "S-2", qty: 1 },
      ];
      const memberItems = memberQuantity > 0 ? [{ item_id: 9, sku: "S-1", qty: memberQuantity }] : [];
      const shop = openSimulatedShop(guestItems, memberItems, soldOutSkus, failures);
      await clearAttempt();
      CartHelper.setGuestCartId("g1");
      signInMember();
      for (const { afterSeconds, event } of steps) {
        await passSeconds(afterSeconds);
        await event();
      }
      await passSeconds(60);
      shop.failures = [];
      openCart();
      await passSeconds(30);

      const getQuantity = (sku: string) =>
        shop.memberItems.reduce((sum, item) => sum + (item.sku === sku ? item.qty : 0), 0);
      const isAvailable = (sku: string) => !soldOutSkus.includes(sku);
      expect({ S1: getQuantity("S-1"), S2: getQuantity("S-2"), isMerged: !CartHelper.isGuestCartUnmerged() }).toEqual({
        S1: memberQuantity + (isAvailable("S-1") ? 2 : 0),
        S2: isAvailable("S-2") ? 1 : 0,
        isMerged: true,
      });
      expect([...new Set(shop.wishlist)].sort()).toEqual(soldOutSkus);
    }),
    { numRuns: 40 },
  );
});

test("doesn't touch a cart that the guest orders after signing out during the merge", async () => {
  const connectionLost = { status: 0, afterMs: 1000 };
  openSimulatedShop([{ item_id: 1, sku: "S-1", qty: 1 }], [], [], [null, null, connectionLost]);
  CartHelper.setGuestCartId("g1");
  signInMember();
  await passSeconds(5);
  signOut();
  saveOrder({ cartId: "g1", memberId: "", guestEmail: "ani@contoh.id", state: "sent" });
  await passSeconds(30);
  expect(findSavedOrder(({ cartId }) => cartId === "g1")).toBeDefined();
});
