import { formatRupiah } from "../catalog/formatRupiah.ts";
import { findProductById } from "../catalog/products.ts";
import { type HandlerRequest, type Handlers, requireMember, toJsonObject, toNumber, toText } from "../handler.ts";

const paymentMethodTitles: [code: string, title: string][] = [
  ["gopay", "GoPay"],
  ["shopeepay", "ShopeePay"],
  ["ovolinkage_payment", "OVO"],
  ["midtrans_direct_debit", "BCA Klikpay"],
  ["nobu_payment", "QRIS"],
  ["midtrans_bank_transfer", "Virtual Account"],
  ["banktransfer", "Transfer Bank Lainnya"],
  ["midtrans_creditcard", "Kartu Kredit / Debit Online"],
  ["kredivopayment", "Kredivo"],
  ["atome_payment_gateway", "Atome"],
  ["midtrans_convenience_store", "Indomaret"],
  ["cashondelivery", "Bayar Di Tempat (COD)"],
  ["free", "Lunas dengan poin"],
];

export const zeroTotalMethod = "free";

export const minPaymentAmount = 10_000;

const methodDetails: Record<string, object> = {
  midtrans_creditcard: { extension_attributes: { public_key: "dev-public-key" } },
  kredivopayment: { min_price_total: 50_000, notify: "Minimum belanja Rp 50.000" },
  [zeroTotalMethod]: { minimum_order_total: 0 },
};

export const paymentMethods = paymentMethodTitles.map(([code, title]) => ({
  code,
  title,
  minimum_order_total: minPaymentAmount,
  min_price_total: 1,
  notify: "",
  ...methodDetails[code],
}));

export const getPaymentMethodTitle = (code: string) =>
  paymentMethodTitles.find(([known]) => known === code)?.[1] ?? code;

/** Rounds up to hundreds of rupiah. The interest rate is in percent per month. */
function calculateMonthlyInstallment(amount: number, months: number, interestRate: number) {
  const amountWithInterest = amount * (1 + (interestRate / 100) * months);
  return Math.ceil(amountWithInterest / months / 100) * 100;
}

const installmentPlans = [
  { id: "30_days", name: "Bayar 30 hari", tenure: 1, interest_rate: 0, minTotal: 0 },
  { id: "3_months", name: "Cicilan 3 bulan", tenure: 3, interest_rate: 2.6, minTotal: 0 },
  { id: "6_months", name: "Cicilan 6 bulan", tenure: 6, interest_rate: 2.6, minTotal: 500_000 },
  { id: "12_months", name: "Cicilan 12 bulan", tenure: 12, interest_rate: 2.6, minTotal: 1_000_000 },
];

const getProductInstallmentPlansById = (price: number) =>
  Object.fromEntries(
    installmentPlans.map(({ minTotal: _minTotal, ...plan }) => [
      plan.id,
      { ...plan, monthly_installment: calculateMonthlyInstallment(price, plan.tenure, plan.interest_rate) },
    ]),
  );

/** `total` is undefined for guests, because their requests don't contain the id of their cart. */
export const getCheckoutInstallmentPlans = (total?: number) =>
  installmentPlans.map(({ id, name, tenure, interest_rate, minTotal }) => {
    const interest = interest_rate ? `Bunga ${interest_rate.toLocaleString("id-ID")}% per bulan` : "";
    if (total === undefined) return { id, title: name, interest_rate: interest };
    const installment = calculateMonthlyInstallment(total, tenure, interest_rate);
    return {
      id,
      title: `${name}: ${formatRupiah(installment)}`,
      interest_rate: interest,
      // The application disables plans that have a message.
      message: total < minTotal ? `Minimum belanja ${formatRupiah(minTotal)}` : null,
    };
  });

const getGoPayLinkUrl = ({ providerOrigin, appBaseUrl, member }: HandlerRequest) =>
  `${providerOrigin}/pay/gopay-link?${new URLSearchParams({ member: String(member?.id ?? ""), app: appBaseUrl })}`;

const getProductPrice = (id: string | undefined) => findProductById(toNumber(id))?.finalPrice ?? 0;

export const paymentHandlers = {
  getKredivoDetail: ({ query }) => [getProductInstallmentPlansById(getProductPrice(query.productId))],
  getAtomeDetail: ({ query }) => [
    {
      result: "SUCCESS",
      installmentPlans: [3, 6].map((tenor) => ({
        tenor,
        installments: Array.from({ length: tenor }, () => ({
          amount: calculateMonthlyInstallment(getProductPrice(query.productId), tenor, 0),
        })),
      })),
    },
  ],

  GetPayAccount: ({ member }) => {
    if (!member) return { status: false, response: "" };
    const { gopay: hasGoPay, ovo: hasOvo } = member.linkedWallets;
    const goPayWallet = { name: "GOPAY_WALLET", active: true, balance: { value: "350000", currency: "IDR" } };
    return {
      status: hasGoPay,
      response: hasGoPay ? JSON.stringify({ payment_options: [goPayWallet] }) : "",
      ...(hasOvo ? { ovo_response: { balance_point: 250_000, mobile: member.phone } } : {}),
      ovo_response_error: "",
    };
  },
  LinkGoPayAccount: (request) => {
    const phone = toText(toJsonObject(request.body.information).mobile);
    if (!phone) return { status: false, response: "", message: "Nomor telepon belum diisi." };
    return { status: true, response: JSON.stringify({ activation_link_app: getGoPayLinkUrl(request) }), message: "" };
  },
  GetPenddingGoPayLinkAccount: (request) => ({ status: true, response: getGoPayLinkUrl(request) }),
  UnLinkGoPay: (request) => {
    requireMember(request).linkedWallets.gopay = false;
    return { status: true, message: "Akun GoPay sudah dilepas." };
  },
  LinkOvoAccount: ({ providerOrigin, body }) => {
    const { callback_url, phone } = toJsonObject(body.accountActive);
    if (!toText(phone)) return { status: false, web_view_url: "", message: "Nomor telepon belum diisi." };
    const callback = encodeURIComponent(toText(callback_url));
    return { status: true, web_view_url: `${providerOrigin}/pay/ovo-link?callback=${callback}`, message: "" };
  },
  LinkOvoSuccess: ({ member, body }) => {
    if (!toText(toJsonObject(body.linkage).code)) return { status: false, message: "OVO belum memberi persetujuan." };
    if (member) member.linkedWallets.ovo = true;
    return { status: true, message: "Akun OVO berhasil dihubungkan." };
  },
  UnLinkOvo: (request) => {
    requireMember(request).linkedWallets.ovo = false;
    return { status: true, message: "Akun OVO sudah dilepas." };
  },
} satisfies Handlers;
