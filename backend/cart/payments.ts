// Payment methods, wallets and instalments.

import { type Answers, fieldsOf, numberOf, signedIn, textOf } from "../answer.ts";
import { productById } from "../catalog/products.ts";

const methodRows: [code: string, title: string, minimum?: number][] = [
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
];

const smallestPayment = 10_000;

export const paymentMethods = methodRows.map(([code, title]) => ({
  code,
  title,
  minimum_order_total: smallestPayment,
  ...(code === "midtrans_creditcard" ? { extension_attributes: { public_key: "dev-public-key" } } : {}),
}));

export const paymentTitle = (code: string) => methodRows.find(([known]) => known === code)?.[1] ?? code;

const monthly = (amount: number, tenure: number, interest: number) =>
  Math.ceil((amount * (1 + (interest / 100) * tenure)) / tenure / 100) * 100;

export const kredivoPlans = (amount: number) =>
  [
    { id: "30_days", name: "Bayar 30 hari", tenure: 1, interest_rate: 0 },
    { id: "3_months", name: "Cicilan 3 bulan", tenure: 3, interest_rate: 2.6 },
    { id: "6_months", name: "Cicilan 6 bulan", tenure: 6, interest_rate: 2.6 },
    { id: "12_months", name: "Cicilan 12 bulan", tenure: 12, interest_rate: 2.6 },
  ].map((plan) => ({ ...plan, amount, monthly_installment: monthly(amount, plan.tenure, plan.interest_rate) }));

const priceOf = (id: string | undefined) => productById(numberOf(id))?.finalPrice ?? 0;

export const paymentAnswers = {
  getKredivoDetail: ({ query }) => [kredivoPlans(priceOf(query.productId))],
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
      ...(member.wallets.ovo ? { ovo_response: { balance_point: 70_000, mobile: `0${member.phone}` } } : {}),
    };
  },
  LinkGoPayAccount: (call) => {
    const phone = textOf(fieldsOf(call.body.information).mobile);
    if (!phone) return { status: false, response: "", message: "Nomor telepon belum diisi." };
    const address = `${call.origin}/pay/gopay-link?member=${call.member?.id ?? 0}`;
    return { status: true, response: JSON.stringify({ activation_link_app: address }), message: "" };
  },
  GetPenddingGoPayLinkAccount: ({ origin, member }) => ({
    status: true,
    response: `${origin}/pay/gopay-link?member=${member?.id ?? 0}`,
  }),
  UnLinkGoPay: (call) => {
    signedIn(call).wallets.gopay = false;
    return { status: true, message: "" };
  },
  LinkOvoAccount: ({ origin }) => ({ status: true, web_view_url: `${origin}/pay/ovo-link`, message: "" }),
  LinkOvoSuccess: (call) => {
    signedIn(call).wallets.ovo = true;
    return { status: true, message: "" };
  },
  UnLinkOvo: (call) => {
    signedIn(call).wallets.ovo = false;
    return { status: true, message: "" };
  },
} satisfies Answers;
