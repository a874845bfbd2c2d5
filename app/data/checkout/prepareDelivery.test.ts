import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { applyLoyaltyPoint, prepareDelivery } from "../../state/checkout";
import { sendScreenRequest } from "../epicMiddleware";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../testShop";

const mine = "rest/V1/carts/mine";
const SAVE = `POST ${mine}/shipping-information`;
const shippingMethods = [{ method_code: "kelvanti_shipping" }, { method_code: "clickncollect_JKT01" }];

const backEnd = {
  [`POST ${mine}/estimate-shipping-methods`]: shippingMethods,
  [SAVE]: { payment_methods: [{ code: "gopay", status: true }], totals: { grand_total: 66_000 } },
  [`POST ${mine}/totals-information`]: { base_grand_total: 66_000, shipping_amount: 15_000 },
  "POST clickncollect/update/shippingmethod": true,
  [`DELETE ${mine}/loyalty/remove`]: true,
};

function openMemberShop(responses: object = {}) {
  const shop = testShop({ ...backEnd, ...responses });
  CustomerHelper.setSignedIn(true);
  const screen = {};
  /** Sends the request as a screen does, so that only the latest one counts. */
  const prepare = (city?: string, storeCode?: string, sender = screen) =>
    sendScreenRequest(shop.store.dispatch, {
      request: prepareDelivery({ address: city ? { city } : undefined, storeCode }),
      sender,
      isReadOnly: true,
    });
  return { ...shop, prepare };
}

test("combines the saved delivery and the totals", async () => {
  const { prepare } = openMemberShop();
  expect(await prepare("Bandung")).toMatchObject({
    result: {
      isAvailable: true,
      payment_methods: [{ code: "gopay" }],
      totals: { grand_total: 66_000, shipping_amount: 15_000 },
    },
  });
});

test.each([
  ["calculates the total without an address", undefined, {}, { result: { totals: { shipping_amount: 15_000 } } }],
  ["saves no delivery that isn't available", "Bandung", { estimate: [] }, { result: { isAvailable: false } }],
  ["fails if the delivery can't be saved", "Bandung", { save: createErrorResponse(500) }, { status: "failure" }],
  [
    "notices that the delivery is no longer available",
    "Bandung",
    { save: createErrorResponse(404, "Carrier with such method not found: %1, %2") },
    { result: { isAvailable: false } },
  ],
])("%s", async (_name, city, responses: { estimate?: unknown; save?: unknown }, outcome) => {
  const { estimate = shippingMethods, save = backEnd[SAVE] } = responses;
  const { prepare, sent } = openMemberShop({ [`POST ${mine}/estimate-shipping-methods`]: estimate, [SAVE]: save });
  expect(await prepare(city)).toMatchObject(outcome);
  expect(sent(/shipping-information/)).toHaveLength(city && estimate === shippingMethods ? 1 : 0);
});

test.each([
  ["an older address", undefined],
  ["the address of a checkout that the shopper has left", {}],
])("saves only the latest address, even if the response for %s is late", async (_name, sender) => {
  const late = Promise.withResolvers();
  const { prepare, requests } = openMemberShop({
    [`POST ${mine}/estimate-shipping-methods`]: respondInTurn(late.promise, shippingMethods),
  });
  void prepare("Bandung", undefined, sender);
  await prepare("Jakarta");
  late.resolve(shippingMethods);
  await flushPendingWork();
  const saved = requests.filter(({ request }) => request === SAVE).map(({ body }) => JSON.stringify(body));
  expect(saved).toHaveLength(1);
  expect(saved[0]).toContain("Jakarta");
});

test("waits with the totals until the points are removed", async () => {
  const removal = Promise.withResolvers();
  const { store, prepare, sent } = openMemberShop({ [`DELETE ${mine}/loyalty/remove`]: removal.promise });
  store.dispatch(applyLoyaltyPoint(false));
  const delivery = prepare("Bandung");
  await flushPendingWork();
  expect(sent(/totals-information/)).toEqual([]);
  removal.resolve(true);
  expect(await delivery).toMatchObject({ status: "success" });
});
