import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { applyLoyaltyPoint, prepareDelivery } from "../../state/checkout";
import { sendScreenRequest } from "../epicMiddleware";
import { errorResponse, flushPendingWork, testShop } from "../testShop";

const mine = "rest/V1/carts/mine";
const SAVE = `POST ${mine}/shipping-information`;
const offers = [{ method_code: "kelvanti_shipping" }, { method_code: "clickncollect_JKT01" }];

const backEnd = {
  [`POST ${mine}/estimate-shipping-methods`]: offers,
  [SAVE]: { payment_methods: [{ code: "gopay", status: true }], totals: { grand_total: 66_000 } },
  [`POST ${mine}/totals-information`]: { base_grand_total: 66_000, shipping_amount: 15_000 },
  "POST clickncollect/update/shippingmethod": true,
  [`DELETE ${mine}/loyalty/remove`]: true,
};

function memberShop(answers: object = {}) {
  const shop = testShop({ ...backEnd, ...answers });
  CustomerHelper.setSignedIn(true);
  const page = {};
  /** Sends a request like a screen, whose latest request counts. */
  const ask = (city?: string, storeCode?: string, sender = page) =>
    sendScreenRequest(shop.store.dispatch, {
      request: prepareDelivery({ address: city ? { city } : undefined, storeCode }),
      sender,
      isReadOnly: true,
    });
  return { ...shop, ask };
}

test("delivery and sum are one answer, and each tells what the other leaves out", async () => {
  const { ask } = memberShop();
  expect(await ask("Bandung")).toMatchObject({
    result: {
      isAvailable: true,
      payment_methods: [{ code: "gopay" }],
      totals: { grand_total: 66_000, shipping_amount: 15_000 },
    },
  });
});

test.each([
  ["without an address the sum is known already", undefined, {}, { result: { totals: { shipping_amount: 15_000 } } }],
  ["where nobody delivers, nothing is saved", "Bandung", { estimate: [] }, { result: { isAvailable: false } }],
  ["a delivery that could not be saved is none", "Bandung", { save: errorResponse(500) }, { status: "failure" }],
])(
  "%s",
  async (_name, city, { estimate = offers, save = backEnd[SAVE] }: { estimate?: unknown; save?: unknown }, end) => {
    const { ask, sent } = memberShop({ [`POST ${mine}/estimate-shipping-methods`]: estimate, [SAVE]: save });
    expect(await ask(city)).toMatchObject(end);
    expect(sent(/shipping-information/)).toHaveLength(city && estimate === offers ? 1 : 0);
  },
);

test.each([
  ["an older one", undefined],
  ["that of a checkout that was left", {}],
])("the newest address is saved last, however late %s is answered", async (_name, sender) => {
  let answerFirst: (offers: unknown) => void = () => {};
  const answers = [new Promise((resolve) => (answerFirst = resolve)), offers];
  const { ask, requests } = memberShop({ [`POST ${mine}/estimate-shipping-methods`]: () => answers.shift() });
  void ask("Bandung", undefined, sender);
  await ask("Jakarta");
  answerFirst(offers);
  await flushPendingWork();
  const saved = requests.filter(({ request }) => request === SAVE).map(({ body }) => JSON.stringify(body));
  expect(saved).toHaveLength(1);
  expect(saved[0]).toContain("Jakarta");
});

test("no sum is read while the points are on their way", async () => {
  let answer: (done: boolean) => void = () => {};
  const { store, ask, sent } = memberShop({
    [`DELETE ${mine}/loyalty/remove`]: () => new Promise((resolve) => (answer = resolve)),
  });
  store.dispatch(applyLoyaltyPoint(false));
  const sum = ask("Bandung");
  await flushPendingWork();
  expect(sent(/totals-information/)).toEqual([]);
  answer(true);
  expect(await sum).toMatchObject({ status: "success" });
});
