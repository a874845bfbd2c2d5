import { KredivoPlan } from "../../../domain/payment/checkoutRecords";
import type { ShopConfig } from "../../../domain/store/storeRecords";
import { getLimitedOffers, getSortedKredivoPlans } from "./productOffers";

const start = Date.parse("2030-01-01T00:00:00Z");
const hour = 3600;

const createConfig = (switches: object = {}): ShopConfig => ({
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

const withCoupons = { extension_attributes: { show_coupon: 1 } };

test.each<[string, object, ShopConfig | undefined, number, string[]]>([
  ["shows all coupons at first", withCoupons, createConfig(), 0, ["SEJAM", "SEHARI", "SELALU"]],
  ["hides coupons that have expired meanwhile", withCoupons, createConfig(), 2 * hour, ["SEHARI", "SELALU"]],
  ["shows none if the shop has disabled coupons", withCoupons, createConfig({ enable_coupon_code: 0 }), 0, []],
  ["shows none for a product without coupons", { show_coupon: 0 }, createConfig(), 0, []],
  ["shows none before the configuration has loaded", withCoupons, undefined, 0, []],
])("%s", (_name, product, settings, seconds, codes) => {
  const offers = getLimitedOffers(product, settings, start + seconds * 1000);
  expect(offers.map(({ coupon_code }) => coupon_code)).toEqual(codes);
});

test("sorts the monthly plans of the first offer by duration", () => {
  const plan = (tenure: number) => ({ ...new KredivoPlan(), tenure });
  expect(getSortedKredivoPlans([[plan(12), plan(1), plan(3)]]).map(({ tenure }) => tenure)).toEqual([1, 3, 12]);
  expect(getSortedKredivoPlans([[], [plan(3)]])).toEqual([]);
});
