import type { ProductRecord } from "../../../domain/catalog/Product";
import { formatRupiah } from "../../../domain/formatRupiah";
import type { AtomeOffer, KredivoOffer, KredivoPlan } from "../../../domain/payment/checkoutRecords";
import type { ShopConfig } from "../../../domain/store/storeRecords";
import { getString } from "../../../theme/getString";

type Coupon = { name?: string; description?: string; coupon_code: string; time_left?: number };

export type LimitedOffer = Coupon & { endsAt?: number };

/** A coupon expires `time_left` seconds after the response with the configuration. If this is 0, it never expires. */
export function getUnexpiredLimitedOffers(
  product: ProductRecord,
  config: ShopConfig | undefined,
  now: number,
): LimitedOffer[] {
  const { enable_coupon_code: isEnabled, pdp_coupon_code: coupons = [] } = config?.extension_attributes ?? {};
  // Only products without `extension_attributes` have their own `show_coupon`.
  const { show_coupon: isShownForProduct } = product.extension_attributes ?? product;
  if (!isEnabled || !isShownForProduct) return [];
  const receivedAt = config?.answered_at ?? now;
  const offers = coupons.map((coupon) => ({
    ...coupon,
    endsAt: coupon.time_left ? receivedAt + coupon.time_left * 1000 : undefined,
  }));
  return offers.filter(({ endsAt }) => endsAt === undefined || endsAt > now);
}

export function getSortedKredivoPlans(offers: KredivoOffer[] = []): KredivoPlan[] {
  const [firstOffer = []] = offers;
  return [...firstOffer].sort((first, second) => first.tenure - second.tenure);
}

/** For example "3 bulan" and "Rp 50.000/bulan". */
export type InstallmentRow = { period: string; amount: string };

const formatMonthlyAmount = (amount?: number) => formatRupiah(amount) + getString("per_month");

/** The shopper pays the whole amount after 30 days. */
export const isSinglePayment = ({ tenure }: KredivoPlan) => tenure === 1;

export const formatKredivoInstallments = (plans: readonly KredivoPlan[]): InstallmentRow[] =>
  plans.map((plan) =>
    isSinglePayment(plan)
      ? { period: getString("thirtyDay"), amount: formatRupiah(plan.monthly_installment) }
      : { period: getString("months", { count: plan.tenure }), amount: formatMonthlyAmount(plan.monthly_installment) },
  );

export const formatAtomeInstallments = ({ tenor, amount }: AtomePlan): InstallmentRow[] => [
  { period: `${tenor} ${getString("month")}`, amount: formatMonthlyAmount(amount) },
];

export type AtomePlan = { tenor: number; amount: number };

export function findAtomePlan([offer]: AtomeOffer[] = []): AtomePlan | undefined {
  if (offer?.result !== "SUCCESS") return undefined;
  const plan = offer.installmentPlans?.[0];
  const amount = plan?.installments?.[0]?.amount;
  return plan?.tenor && amount ? { tenor: plan.tenor, amount } : undefined;
}
