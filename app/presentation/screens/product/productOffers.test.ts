import { KredivoPlan } from "../../../domain/payment/checkoutRecords";
import type { ShopConfig } from "../../../domain/store/storeRecords";
import { getKredivoPlans, getLimitedOffers } from "./productOffers";

const start = Date.parse("2030-01-01T00:00:00Z");
const hour = 3600;

const config = (switches: object = {}): ShopConfig => ({
  answered_at: start,
  extension_attributes: {
    enable_coupon_code: 1,
    pdp_coupon_code: [
      { coupon_code: "SEJAM", time_left: hour },
      { coupon_code: "SEHARI", time_left: 24 * hour },
      { coupon_code: "SELALU", time_left: 0 },
    ],
    ...switches,
  },
});

const shown = { extension_attributes: { show_coupon: 1 } };

test.each<[string, object, ShopConfig | undefined, number, string[]]>([
  ["all at first", shown, config(), 0, ["SEJAM", "SEHARI", "SELALU"]],
  ["not those that have ended since the answer came", shown, config(), 2 * hour, ["SEHARI", "SELALU"]],
  ["none where the shop has switched them off", shown, config({ enable_coupon_code: 0 }), 0, []],
  ["none beside a product without coupons", { show_coupon: 0 }, config(), 0, []],
  ["none before the shop's settings are known", shown, undefined, 0, []],
])("coupons: %s", (_name, product, settings, seconds, codes) => {
  const offers = getLimitedOffers(product, settings, start + seconds * 1000);
  expect(offers.map(({ coupon_code }) => coupon_code)).toEqual(codes);
});

test("monthly plans stand from the shortest to the longest, and a closed offer has none", () => {
  const plan = (tenure: number) => ({ ...new KredivoPlan(), tenure });
  expect(getKredivoPlans([[plan(12), plan(1), plan(3)]]).map(({ tenure }) => tenure)).toEqual([1, 3, 12]);
  expect(getKredivoPlans([[], [plan(3)]])).toEqual([]);
});
