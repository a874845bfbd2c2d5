// Vouchers: what they ask for and what they take off.

import { Refusal } from "../answer.ts";

export type Voucher = {
  rule_id: number;
  code: string;
  title: string;
  description: string;
  minimum: number;
  /** Off the goods. */
  amount: (subtotal: number) => number;
  /** Off the delivery. */
  shipping?: number;
  /** Can't be used with another. */
  alone?: boolean;
};

export const vouchers: Voucher[] = [
  {
    rule_id: 1,
    code: "HEMAT25",
    title: "Hemat Rp 25.000",
    description: "Minimum belanja Rp 150.000",
    minimum: 150_000,
    amount: () => 25_000,
  },
  {
    rule_id: 2,
    code: "GAJIAN",
    title: "Gajian: diskon 10%",
    description: "Maksimum Rp 100.000, minimum belanja Rp 300.000",
    minimum: 300_000,
    amount: (subtotal) => Math.min(100_000, Math.round(subtotal / 10)),
  },
  {
    rule_id: 3,
    code: "ONGKIRGRATIS",
    title: "Gratis ongkir",
    description: "Potongan ongkir sampai Rp 15.000",
    minimum: 0,
    amount: () => 0,
    shipping: 15_000,
  },
  {
    rule_id: 4,
    code: "AKHIRTAHUN",
    title: "Akhir tahun: diskon 20%",
    description: "Maksimum Rp 250.000. Tidak dapat digabung dengan promo lain",
    minimum: 500_000,
    amount: (subtotal) => Math.min(250_000, Math.round(subtotal / 5)),
    alone: true,
  },
];

/** With those that are offered nowhere: shoppers get the code from others, and type it. */
export const allVouchers: Voucher[] = [
  ...vouchers,
  { rule_id: 5, code: "KAWAN", title: "Dari kawan", description: "", minimum: 0, amount: () => 10_000 },
];

const rupiah = (amount: number) => `Rp ${amount.toLocaleString("id-ID")}`;

/** The vouchers that the codes name, or the reason why they can't be used. */
export function redeem(codes: string[], subtotal: number): Voucher[] {
  const chosen = codes.map((code) => {
    const voucher = allVouchers.find((one) => one.code === code.trim().toUpperCase());
    if (!voucher) throw new Refusal(404, `Kode voucher "${code}" tidak berlaku.`);
    if (subtotal < voucher.minimum) {
      throw new Refusal(400, `Minimum belanja untuk ${voucher.code} adalah ${rupiah(voucher.minimum)}.`);
    }
    return voucher;
  });
  const single = chosen.find(({ alone }) => alone);
  if (single && chosen.length > 1) throw new Refusal(400, `${single.code} tidak dapat digabung dengan promo lain.`);
  return [...new Set(chosen)];
}
