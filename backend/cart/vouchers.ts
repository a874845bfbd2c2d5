import { RequestError } from "../handler.ts";

type Voucher = {
  rule_id: number;
  code: string;
  title: string;
  description: string;
  minimum: number;
  getDiscount: (subtotal: number) => number;
  shippingDiscount?: number;
  isExclusive?: boolean;
};

export const publicVouchers: Voucher[] = [
  {
    rule_id: 1,
    code: "HEMAT25",
    title: "Hemat Rp 25.000",
    description: "Minimum belanja Rp 150.000",
    minimum: 150_000,
    getDiscount: () => 25_000,
  },
  {
    rule_id: 2,
    code: "GAJIAN",
    title: "Gajian: diskon 10%",
    description: "Maksimum Rp 100.000, minimum belanja Rp 300.000",
    minimum: 300_000,
    getDiscount: (subtotal) => Math.min(100_000, Math.round(subtotal / 10)),
  },
  {
    rule_id: 3,
    code: "ONGKIRGRATIS",
    title: "Gratis ongkir",
    description: "Potongan ongkir sampai Rp 15.000",
    minimum: 0,
    getDiscount: () => 0,
    shippingDiscount: 15_000,
  },
  {
    rule_id: 4,
    code: "AKHIRTAHUN",
    title: "Akhir tahun: diskon 20%",
    description: "Maksimum Rp 250.000. Tidak dapat digabung dengan promo lain",
    minimum: 500_000,
    getDiscount: (subtotal) => Math.min(250_000, Math.round(subtotal / 5)),
    isExclusive: true,
  },
];

export const allVouchers: Voucher[] = [
  ...publicVouchers,
  // The shop doesn't show this voucher in its list. Shoppers must know the code and type it.
  { rule_id: 5, code: "KAWAN", title: "Dari kawan", description: "", minimum: 0, getDiscount: () => 10_000 },
];

export function requireValidVouchers(codes: string[], subtotal: number): Voucher[] {
  const vouchers = codes.map((code) => {
    const voucher = allVouchers.find((known) => known.code === code.trim().toUpperCase());
    if (!voucher || subtotal < voucher.minimum) {
      throw new RequestError(404, "The coupon code isn't valid. Verify the code and try again.");
    }
    return voucher;
  });
  const exclusiveVoucher = vouchers.find(({ isExclusive }) => isExclusive);
  if (exclusiveVoucher && vouchers.length > 1) {
    throw new RequestError(400, `${exclusiveVoucher.code} tidak dapat digabung dengan promo lain.`);
  }
  return [...new Set(vouchers)];
}
