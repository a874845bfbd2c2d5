import { KredivoPlan } from "../../../domain/payment/checkoutRecords";
import type { ShopConfig } from "../../../domain/store/storeRecords";
import { formatKredivoInstallments, getSortedKredivoPlans, getUnexpiredLimitedOffers } from "./productOffers";

const loadedAt = Date.parse("2030-01-01T00:00:00Z");
const HOUR_IN_SECONDS = 3600;

const createConfig = (flags: object = {}): ShopConfig => ({
  answered_at: loadedAt,
  extension_attributes: {
    enable_coupon_code: 1,
    pdp_coupon_code: [
      { coupon_code: "SEJAM", time_left: HOUR_IN_SECONDS },
      { coupon_code: "SEHARI", time_left: 24 * HOUR_IN_SECONDS },
      { coupon_code: "SELALU", time_left: 0 },
    ],
    ...flags,
  },
});

const shirtWithCoupons = { extension_attributes: { show_coupon: 1 } };

test.each<[string, product: object, config: ShopConfig | undefined, secondsLater: number, codes: string[]]>([
  ["shows all coupons at first", shirtWithCoupons, createConfig(), 0, ["SEJAM", "SEHARI", "SELALU"]],
  [
    "hides coupons that have expired meanwhile",
    shirtWithCoupons,
    createConfig(),
    2 * HOUR_IN_SECONDS,
    ["SEHARI", "SELALU"],
  ],
  ["shows none if the shop has disabled coupons", shirtWithCoupons, createConfig({ enable_coupon_code: 0 }), 0, []],
  ["shows none for a product without coupons", { extension_attributes: { show_coupon: 0 } }, createConfig(), 0, []],
  ["shows none before the configuration has loaded", shirtWithCoupons, undefined, 0, []],
])("%s", (_name, product, config, secondsLater, codes) => {
  const offers = getUnexpiredLimitedOffers(product, config, loadedAt + secondsLater * 1000);
  expect(offers.map(({ coupon_code }) => coupon_code)).toEqual(codes);
});

const createPlan = (tenure: number, monthly_installment = 0) => ({ ...new KredivoPlan(), tenure, monthly_installment });

test("shows monthly amounts, except for the plan with a single payment", () => {
  const amounts = (...plans: KredivoPlan[]) => formatKredivoInstallments(plans).map(({ amount }) => amount);
  expect(amounts(createPlan(1, 90_000), createPlan(3, 30_000))).toEqual(["Rp 90.000", "Rp 30.000/bulan."]);
  expect(amounts(createPlan(3, 30_000))).toEqual(["Rp 30.000/bulan."]);
});

test("sorts the plans of the first offer by duration, and ignores the other offers", () => {
  const sortedPlans = getSortedKredivoPlans([[createPlan(12), createPlan(1), createPlan(3)]]);
  expect(sortedPlans.map(({ tenure }) => tenure)).toEqual([1, 3, 12]);
  expect(getSortedKredivoPlans([[], [createPlan(3)]])).toEqual([]);
});
