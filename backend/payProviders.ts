// What each payment provider asks for, and the way it leads back. The application waits for these addresses.

export type PayQuery = Record<string, string | undefined>;

export type Provider = {
  name: string;
  /** What the shopper proves the payment with. */
  secret?: { label: string; example: string };
  /** The words on its two buttons. */
  acceptLabel?: string;
  declineLabel?: string;
  /** A refusal ends the order; else it goes on waiting for its money. */
  declineCancelsOrder?: boolean;
  /** Money moves only after the shop has confirmed. */
  isPaidOnConfirmation?: boolean;
  getReturnUrl: (query: PayQuery, paid: boolean) => string;
};

const getOrderId = ({ order = "" }: PayQuery) => encodeURIComponent(order);
const toResultParam = (paid: boolean) => (paid ? "success" : "failure");
const getAppBaseUrl = ({ app: link = "" }: PayQuery) =>
  /^(kelvanti:\/\/|https?:\/\/[^/]+\/)$/.test(link) ? link : "/";

const createWalletReturnUrlGetter = (wallet: string) => (query: PayQuery, paid: boolean) =>
  `${getAppBaseUrl(query)}${wallet}/payment-result/${getOrderId(query)}?result=${toResultParam(paid)}`;

const getOvoReturnUrl = ({ callback = "" }: PayQuery, paid: boolean) => {
  const response = paid ? { authCode: "contoh", state: "contoh" } : {};
  return /^https?:/.test(callback) ? `${callback}?response=${encodeURIComponent(JSON.stringify(response))}` : "/";
};

const pin = { label: "PIN", example: "123456" };

const knownProviders = {
  gopay: { name: "GoPay", secret: pin, getReturnUrl: createWalletReturnUrlGetter("gopay") },
  shopeepay: { name: "ShopeePay", secret: pin, getReturnUrl: createWalletReturnUrlGetter("shopeepay") },
  ovo: { name: "OVO", secret: pin, isPaidOnConfirmation: true, getReturnUrl: getOvoReturnUrl },
  atome: {
    name: "Atome",
    acceptLabel: "Setuju, bayar dalam 3 bulan",
    declineLabel: "Tolak",
    declineCancelsOrder: true,
    getReturnUrl: (query, paid) =>
      `${getAppBaseUrl(query)}atome/${paid ? `payment-result/${getOrderId(query)}` : "payment-cancel"}`,
  },
  kredivo: {
    name: "Kredivo",
    acceptLabel: "Setuju dengan cicilan",
    declineLabel: "Tolak",
    declineCancelsOrder: true,
    getReturnUrl: (query, paid) => `/pay/onepage/${toResultParam(paid)}?order=${getOrderId(query)}`,
  },
  klikpay: {
    name: "BCA KlikPay",
    secret: { label: "Kode OTP KlikPay", example: "112233" },
    declineCancelsOrder: true,
    getReturnUrl: (query) => `/pay/klikpay/payment?order=${getOrderId(query)}`,
  },
  "3ds": {
    name: "Verifikasi kartu",
    secret: { label: "Kode dari SMS bank", example: "112233" },
    declineCancelsOrder: true,
    getReturnUrl: (_query, paid) => `/pay/card/${paid ? 200 : 202}`,
  },
  "gopay-link": {
    name: "Hubungkan GoPay",
    secret: pin,
    acceptLabel: "Hubungkan",
    getReturnUrl: (query, paid) =>
      `${getAppBaseUrl(query)}gopay/linking-result?result=${toResultParam(paid)}${paid ? "&authCode=contoh" : ""}`,
  },
  "ovo-link": { name: "Hubungkan OVO", secret: pin, acceptLabel: "Hubungkan", getReturnUrl: getOvoReturnUrl },
} satisfies Record<string, Provider>;

/** An answer that leads to a provider doesn't compile before it has its pages here. */
export type ProviderName = keyof typeof knownProviders;

export const providers: Record<string, Provider> = knownProviders;
