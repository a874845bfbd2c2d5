// Don't change the return URLs: the application reads the result of the payment from them.

export type PayQuery = Record<string, string | undefined>;

export type Provider = {
  name: string;
  /** The code that the shopper must enter to pay. */
  secret?: { label: string; example: string };
  acceptLabel?: string;
  declineLabel?: string;
  /** If not set, the order still waits for its payment after the shopper has declined. */
  declineCancelsOrder?: boolean;
  /** If set, the order isn't paid until the application has sent the provider's code to the back end. */
  isPaidOnConfirmation?: boolean;
  getReturnUrl: (query: PayQuery, isPaid: boolean) => string;
};

const getEncodedOrderId = ({ order = "" }: PayQuery) => encodeURIComponent(order);
const toResultParam = (isPaid: boolean) => (isPaid ? "success" : "failure");
const getAppBaseUrl = ({ app: baseUrl = "" }: PayQuery) =>
  /^(kelvanti:\/\/|https?:\/\/[^/]+\/)$/.test(baseUrl) ? baseUrl : "/";

const createWalletReturnUrlGetter = (wallet: string) => (query: PayQuery, isPaid: boolean) =>
  `${getAppBaseUrl(query)}${wallet}/payment-result/${getEncodedOrderId(query)}?result=${toResultParam(isPaid)}`;

const getOvoReturnUrl = ({ callback = "" }: PayQuery, isPaid: boolean) => {
  const response = isPaid ? { authCode: "contoh", state: "contoh" } : {};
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
    getReturnUrl: (query, isPaid) =>
      `${getAppBaseUrl(query)}atome/${isPaid ? `payment-result/${getEncodedOrderId(query)}` : "payment-cancel"}`,
  },
  kredivo: {
    name: "Kredivo",
    acceptLabel: "Setuju dengan cicilan",
    declineLabel: "Tolak",
    declineCancelsOrder: true,
    getReturnUrl: (query, isPaid) => `/pay/onepage/${toResultParam(isPaid)}?order=${getEncodedOrderId(query)}`,
  },
  klikpay: {
    name: "BCA KlikPay",
    secret: { label: "Kode OTP KlikPay", example: "112233" },
    declineCancelsOrder: true,
    getReturnUrl: (query) => `/pay/klikpay/payment?order=${getEncodedOrderId(query)}`,
  },
  "3ds": {
    name: "Verifikasi kartu",
    secret: { label: "Kode dari SMS bank", example: "112233" },
    declineCancelsOrder: true,
    getReturnUrl: (_query, isPaid) => `/pay/card/${isPaid ? 200 : 202}`,
  },
  "gopay-link": {
    name: "Hubungkan GoPay",
    secret: pin,
    acceptLabel: "Hubungkan",
    getReturnUrl: (query, isPaid) =>
      `${getAppBaseUrl(query)}gopay/linking-result?result=${toResultParam(isPaid)}${isPaid ? "&authCode=contoh" : ""}`,
  },
  "ovo-link": { name: "Hubungkan OVO", secret: pin, acceptLabel: "Hubungkan", getReturnUrl: getOvoReturnUrl },
} satisfies Record<string, Provider>;

export type ProviderName = keyof typeof knownProviders;

export const providers: Record<string, Provider> = knownProviders;
