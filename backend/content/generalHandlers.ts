import { freeDeliveryMinimum } from "../cart/totals.ts";
import { publicVouchers } from "../cart/vouchers.ts";
import type { Handlers } from "../handler.ts";

const daySeconds = 86_400;

export const generalHandlers = {
  GetStoreConfig: () => [
    {
      id: 1,
      code: "default",
      locale: "id_ID",
      base_currency_code: "IDR",
      timezone: "Asia/Jakarta",
      extension_attributes: {
        enable_free_shipping: "1",
        minimum_order_amount: freeDeliveryMinimum,
        free_shipping_message: "Tambah %1 lagi untuk gratis ongkir",
        free_shipping_success_message: "Kamu dapat gratis ongkir",
        enable_kredivo_installment: 1,
        enable_atome_installment: 1,
        enable_coupon_code: 1,
        is_burning_enabled: true,
        enable_default_payment_method: 1,
        default_payment_method_code: ["bca", "gopay"].map((methodCode, index) => ({
          sortOrder: String(index),
          methodCode,
        })),
        pdp_coupon_code: publicVouchers.slice(0, 2).map(({ code, title, description }, index) => ({
          name: title,
          description,
          coupon_code: code,
          time_left: (index + 2) * daySeconds,
        })),
        pdp_delivery_information: "Tiba dalam 2 - 3 hari kerja",
        pdp_payment_information: "Kartu, virtual account, dompet digital, cicilan dan bayar di tempat",
      },
    },
  ],
  /** The application expects a string that contains JSON, not an object. */
  GetPlayStoreVersion: () => JSON.stringify({ version: "1.0.0", isForceUpdate: false }),
  GetAppStoreVersion: () => JSON.stringify({ version: "1.0.0", isForceUpdate: false }),
  GetFacebookConfig: () => false,
  registerDevice: () => ({ status: true }),
} satisfies Handlers;
