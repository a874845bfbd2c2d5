export type PayQuery = Record<string, string | undefined>;

export type Provider = {
  title: string;
  /** What the shopper must enter to pay. The page shows the correct code as an example. */
  secret?: { label: string; code: string };
  acceptLabel?: string;
  declineLabel?: string;
  declineCancelsOrder?: boolean;
  /** If set, the order isn't paid until the application has sent the provider's code to the back end. */
  isPaidOnConfirmation?: boolean;
  /** Where the provider redirects at the end. The application reads the result from this URL, so don't change it. */
  getReturnUrl: (query: PayQuery, isPaid: boolean) => string;
};

const getEncodedOrderId = ({ order = "" }: PayQuery) => encodeURIComponent(order);
const toResultParam = (isPaid: boolean) => (isPaid ? "success" : "failure");
const parseAppBaseUrl = ({ app = "" }: PayQuery) => (/^(kelvanti:\/\/|https?:\/\/[^/]+\/)$/.test(app) ? app : "/");

/** Some providers can't open the application. On phones, they redirect to a page of the shop's website. */
const getWebsiteUrl = (query: PayQuery) => parseAppBaseUrl(query).replace("kelvanti://", "/pay/website/");

const createWalletReturnUrlGetter = (wallet: string) => (query: PayQuery, isPaid: boolean) =>
  `${parseAppBaseUrl(query)}${wallet}/payment-result/${getEncodedOrderId(query)}?result=${toResultParam(isPaid)}`;

const getOvoReturnUrl = ({ callback = "" }: PayQuery, isPaid: boolean) => {
  const response = isPaid ? { authCode: "contoh", state: "contoh" } : {};
  return /^https?:/.test(callback) ? `${callback}?response=${encodeURIComponent(JSON.stringify(response))}` : "/";
};

function getAtomeReturnUrl(query: PayQuery, isPaid: boolean) {
  const baseUrl = `${parseAppBaseUrl(query)}atome`;
  const orderId = getEncodedOrderId(query);
  // The URL for phones comes from the company's module, and the one for browsers from Atome's extension for Magento.
  if (baseUrl.startsWith("kelvanti:")) return `${baseUrl}/${isPaid ? `payment-result/${orderId}` : "payment-cancel"}`;
  return `${baseUrl}/payment/result?type=${isPaid ? "result" : "cancel"}&orderId=${orderId}`;
}

const pin = { label: "PIN", code: "123456" };

const knownProviders = {
  gopay: { title: "GoPay", secret: pin, getReturnUrl: createWalletReturnUrlGetter("gopay") },
  shopeepay: { title: "ShopeePay", secret: pin, getReturnUrl: createWalletReturnUrlGetter("shopeepay") },
  ovo: { title: "OVO", secret: pin, isPaidOnConfirmation: true, getReturnUrl: getOvoReturnUrl },
  atome: {
    title: "Atome",
    acceptLabel: "Setuju, bayar dalam 3 bulan",
    declineLabel: "Tolak",
    declineCancelsOrder: true,
    getReturnUrl: getAtomeReturnUrl,
  },
  kredivo: {
    title: "Kredivo",
    acceptLabel: "Setuju dengan cicilan",
    declineLabel: "Tolak",
    declineCancelsOrder: true,
    getReturnUrl: (query, isPaid) =>
      `${getWebsiteUrl(query)}checkout/onepage/${toResultParam(isPaid)}/?order=${getEncodedOrderId(query)}`,
  },
  klikpay: {
    title: "BCA KlikPay",
    secret: { label: "Kode OTP KlikPay", code: "112233" },
    declineCancelsOrder: true,
    getReturnUrl: (query) => `${getWebsiteUrl(query)}bcaklikpay/payment/response/`,
  },
  "3ds": {
    title: "Verifikasi kartu",
    secret: { label: "Kode dari SMS bank", code: "112233" },
    declineCancelsOrder: true,
    getReturnUrl: (_query, isPaid) => `/pay/card/${isPaid ? 200 : 202}`,
  },
  "gopay-link": {
    title: "Hubungkan GoPay",
    secret: pin,
    acceptLabel: "Hubungkan",
    getReturnUrl: (query, isPaid) =>
      `${parseAppBaseUrl(query)}gopay/linking-result?result=${toResultParam(isPaid)}${isPaid ? "&authCode=contoh" : ""}`,
  },
  "ovo-link": { title: "Hubungkan OVO", secret: pin, acceptLabel: "Hubungkan", getReturnUrl: getOvoReturnUrl },
} satisfies Record<string, Provider>;

export type ProviderName = keyof typeof knownProviders;

export const providers: Record<string, Provider> = knownProviders;
