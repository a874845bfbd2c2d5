// Payment methods, wallets and instalments.

import { type Answers, type Call, fieldsOf, numberOf, signedIn, textOf } from "../answer.ts";
import { productById } from "../catalog/products.ts";

const methodRows = [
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

/** For an order that points have paid. */
export const zeroTotalMethod = "free";

/** What the cheapest way to pay asks for. */
export const smallestPayment = 10_000;

const methodDetails: Record<string, object> = {
  midtrans_creditcard: { extension_attributes: { public_key: "dev-public-key" } },
  kredivopayment: { min_price_total: 50_000, notify: "Minimum belanja Rp 50.000" },
  [zeroTotalMethod]: { minimum_order_total: 0 },
};

export const paymentMethods = methodRows.map(([code = "", title]) => ({
  code,
  title,
  minimum_order_total: smallestPayment,
  min_price_total: 1,
  notify: "",
  ...methodDetails[code],
}));

export const paymentTitle = (code: string) => methodRows.find(([known]) => known === code)?.[1] ?? code;

const monthly = (amount: number, tenure: number, interest: number) =>
  Math.ceil((amount * (1 + (interest / 100) * tenure)) / tenure / 100) * 100;

const plans = [
  { id: "30_days", name: "Bayar 30 hari", tenure: 1, interest_rate: 0, from: 0 },
  { id: "3_months", name: "Cicilan 3 bulan", tenure: 3, interest_rate: 2.6, from: 0 },
  { id: "6_months", name: "Cicilan 6 bulan", tenure: 6, interest_rate: 2.6, from: 500_000 },
  { id: "12_months", name: "Cicilan 12 bulan", tenure: 12, interest_rate: 2.6, from: 1_000_000 },
];

const productPlans = (price: number) =>
  plans.map(({ from: _from, ...plan }) => ({
    ...plan,
    monthly_installment: monthly(price, plan.tenure, plan.interest_rate),
  }));

const rupiah = (amount: number) => `Rp ${amount.toLocaleString("id-ID")}`;

/** For the checkout; a message says why a plan can't be chosen. A guest's request doesn't tell the cart. */
export const checkoutPlans = (total?: number) =>
  plans.map(({ id, name, tenure, interest_rate, from }) => ({
    id,
    title: total === undefined ? name : `${name}: ${rupiah(monthly(total, tenure, interest_rate))}`,
    interest_rate: interest_rate ? `Bunga ${interest_rate.toLocaleString("id-ID")}% per bulan` : "",
    message: total !== undefined && total < from ? `Minimum belanja ${rupiah(from)}` : "",
  }));

/** Where GoPay asks whether the shop may use the account. */
const linkPage = ({ origin, appLink, member }: Call) =>
  `${origin}/pay/gopay-link?${new URLSearchParams({ member: String(member?.id ?? ""), app: appLink })}`;

const priceOf = (id: string | undefined) => productById(numberOf(id))?.finalPrice ?? 0;

export const paymentAnswers = {
  getKredivoDetail: ({ query }) => [productPlans(priceOf(query.productId))],
  getAtomeDetail: ({ query }) => [
    {
      result: "SUCCESS",
      installmentPlans: [3, 6].map((tenor) => ({
        tenor,
        installments: Array.from({ length: tenor }, () => ({ amount: monthly(priceOf(query.productId), tenor, 0) })),
      })),
    },
  ],

  GetPayAccount: ({ member }) => {
    if (!member) return { status: false, response: "" };
    const wallet = { name: "GOPAY_WALLET", active: true, balance: { value: "350000", currency: "IDR" } };
    return {
      status: member.wallets.gopay,
      response: member.wallets.gopay ? JSON.stringify({ payment_options: [wallet] }) : "",
      ...(member.wallets.ovo ? { ovo_response: { balance_point: 250_000, mobile: member.phone } } : {}),
      ovo_response_error: "",
    };
  },
  LinkGoPayAccount: (call) => {
    const phone = textOf(fieldsOf(call.body.information).mobile);
    if (!phone) return { status: false, response: "", message: "Nomor telepon belum diisi." };
    return { status: true, response: JSON.stringify({ activation_link_app: linkPage(call) }), message: "" };
  },
  GetPenddingGoPayLinkAccount: (call) => ({ status: true, response: linkPage(call) }),
  UnLinkGoPay: (call) => {
    signedIn(call).wallets.gopay = false;
    return { status: true, message: "Akun GoPay sudah dilepas." };
  },
  LinkOvoAccount: ({ origin, body }) => {
    const { callback_url, phone } = fieldsOf(body.accountActive);
    if (!textOf(phone)) return { status: false, web_view_url: "", message: "Nomor telepon belum diisi." };
    const callback = encodeURIComponent(textOf(callback_url));
    return { status: true, web_view_url: `${origin}/pay/ovo-link?callback=${callback}`, message: "" };
  },
  LinkOvoSuccess: ({ member, body }) => {
    if (!textOf(fieldsOf(body.linkage).code)) return { status: false, message: "OVO belum memberi persetujuan." };
    if (member) member.wallets.ovo = true;
    return { status: true, message: "Akun OVO berhasil dihubungkan." };
  },
  UnLinkOvo: (call) => {
    signedIn(call).wallets.ovo = false;
    return { status: true, message: "Akun OVO sudah dilepas." };
  },
} satisfies Answers;
