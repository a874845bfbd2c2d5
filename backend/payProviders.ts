// What each payment provider asks for, and the way it leads back. The application waits for these addresses.

export type PayQuery = Record<string, string | undefined>;

export type Provider = {
  name: string;
  /** What the shopper proves the payment with. */
  secret?: { label: string; example: string };
  /** The words on its two buttons. */
  accept?: string;
  refuse?: string;
  /** A refusal ends the order; else it goes on waiting for its money. */
  refusalCancels?: boolean;
  /** Money moves only after the shop has confirmed. */
  paysLater?: boolean;
  back: (query: PayQuery, paid: boolean) => string;
};

const id = ({ order = "" }: PayQuery) => encodeURIComponent(order);
const result = (paid: boolean) => (paid ? "success" : "failure");
const app = ({ app: link = "" }: PayQuery) => (/^(kelvanti:\/\/|https?:\/\/[^/]+\/)$/.test(link) ? link : "/");

const walletBack = (wallet: string) => (query: PayQuery, paid: boolean) =>
  `${app(query)}${wallet}/payment-result/${id(query)}?result=${result(paid)}`;

const ovoBack = ({ callback = "" }: PayQuery, paid: boolean) => {
  const answer = paid ? { authCode: "contoh", state: "contoh" } : {};
  return /^https?:/.test(callback) ? `${callback}?response=${encodeURIComponent(JSON.stringify(answer))}` : "/";
};

const pin = { label: "PIN", example: "123456" };

const known = {
  gopay: { name: "GoPay", secret: pin, back: walletBack("gopay") },
  shopeepay: { name: "ShopeePay", secret: pin, back: walletBack("shopeepay") },
  ovo: { name: "OVO", secret: pin, paysLater: true, back: ovoBack },
  atome: {
    name: "Atome",
    accept: "Setuju, bayar dalam 3 bulan",
    refuse: "Tolak",
    refusalCancels: true,
    back: (query, paid) => `${app(query)}atome/${paid ? `payment-result/${id(query)}` : "payment-cancel"}`,
  },
  kredivo: {
    name: "Kredivo",
    accept: "Setuju dengan cicilan",
    refuse: "Tolak",
    refusalCancels: true,
    back: (query, paid) => `/pay/onepage/${result(paid)}?order=${id(query)}`,
  },
  klikpay: {
    name: "BCA KlikPay",
    secret: { label: "Kode OTP KlikPay", example: "112233" },
    refusalCancels: true,
    back: (query) => `/pay/klikpay/payment?order=${id(query)}`,
  },
  "3ds": {
    name: "Verifikasi kartu",
    secret: { label: "Kode dari SMS bank", example: "112233" },
    refusalCancels: true,
    back: (_query, paid) => `/pay/card/${paid ? 200 : 202}`,
  },
  "gopay-link": {
    name: "Hubungkan GoPay",
    secret: pin,
    accept: "Hubungkan",
    back: (query, paid) => `${app(query)}gopay/linking-result?result=${result(paid)}${paid ? "&authCode=contoh" : ""}`,
  },
  "ovo-link": { name: "Hubungkan OVO", secret: pin, accept: "Hubungkan", back: ovoBack },
} satisfies Record<string, Provider>;

/** An answer that leads to a provider doesn't compile before it has its pages here. */
export type ProviderName = keyof typeof known;

export const providers: Record<string, Provider> = known;
