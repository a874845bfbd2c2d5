// The banners that the content pages name: what they say, and which goods stand in them.

import { vouchers } from "../cart/vouchers.ts";
import type { Look } from "../catalog/goods.ts";
import { inkOn, type Placed, plate, type Scene, type Words, wall } from "./scenes.ts";

type Goods = [look: Look, color: string];

export type Banner = {
  form: keyof typeof forms;
  color: string;
  kicker: string;
  title: string[];
  text?: string;
  goods: Goods[];
};

const goods = (drawing: string, color: string, traits: Record<string, string> = {}): Goods => [
  { drawing, ...traits },
  color,
];

const linenShirt = goods("top", "#f4efe6", { neck: "collar", front: "buttons", sleeve: "long" });
const sageDress = goods("dress", "#9db09a", { length: "midi", sleeve: "short" });
const batik = goods("top", "#7a5237", { neck: "mandarin", front: "buttons", sleeve: "three", pattern: "kawung" });
const batikDress = goods("dress", "#c0643f", { pattern: "parang", waist: "belt", neck: "v" });
const sneaker = goods("sneaker", "#c0643f");
const cream = goods("handbag", "#efe3cf", { strap: "chain" });
const handbag = goods("handbag", "#7c2331");
const tan = goods("handbag", "#a9693f", { style: "saddle" });
const vase = goods("vase", "#c0643f", { shape: "round" });
const lamp = goods("lamp", "#1f2f52");
const cushion = goods("cushion", "#d9a436", { pattern: "kawung" });
const watch = goods("watch", "#c9a227", { strap: "leather" });
const perfume = goods("perfume", "#dba6a5");
const serum = goods("serum", "#d9a436");
const lipstick = goods("lipstick", "#c8202f");
const blazer = goods("jacket", "#c0643f", { style: "blazer" });
const denim = goods("jacket", "#4d6d94", { style: "denim" });
const chino = goods("trousers", "#c8b08c", { cut: "slim" });
const polo = goods("top", "#1f2f52", { neck: "polo", sleeve: "short", body: "men" });
const teddy = goods("teddy", "#a87a52", { trim: "scarf" });
const childDress = goods("dress", "#dba6a5", { length: "mini", sleeve: "balloon", pattern: "dot" });
const backpack = goods("backpack", "#6a6f45");
const skirt = goods("skirt", "#dba6a5", { cut: "pleat" });

/** Where words and goods go in each form of banner. Sizes are twice those on the phone. */
const forms = {
  /** The home page's first picture, taller than wide. */
  tall: (banner: Banner): Scene => {
    const ink = inkOn(banner.color);
    const under = 172 + (banner.title.length - 1) * 78;
    const button = plate(60, under + 78, 230, 60, ink, banner.color, "Belanja");
    const [first, second, third] = banner.goods;
    return {
      width: 780,
      height: 998,
      background: wall(780, 998, banner.color, "arch", 0.56),
      goods: placed([second, 606, 660, 400, 6], [first, 310, 700, 500, -4], [third, 620, 850, 260, 0]),
      over: button.over,
      words: [
        { x: 62, y: 92, size: 23, text: banner.kicker.toUpperCase(), ink, weight: 600, spacing: 4 },
        ...lines(banner.title, 58, 172, 72, ink),
        { x: 62, y: under + 48, size: 25, text: banner.text ?? "", ink, weight: 400 },
        button.words,
      ],
    };
  },
  /** Across the page, 671 to 227. */
  wide: (banner: Banner): Scene => wideScene(banner, 780, 264, 46),
  /** A narrow strip across the page, 375 to 49. */
  strip: (banner: Banner): Scene => {
    const ink = inkOn(banner.color);
    const button = plate(604, 24, 144, 54, ink, banner.color, "Lihat");
    return {
      width: 780,
      height: 102,
      background: wall(780, 102, banner.color),
      over: button.over,
      words: [{ x: 32, y: 61, size: 29, text: banner.title.join(" "), ink, weight: 600 }, button.words],
    };
  },
  /** Top of the promotions, 23 to 12. */
  top: (banner: Banner): Scene => wideScene(banner, 780, 408, 58),
  /** Between the rows of the clearance sale, 1000 to 809. */
  poster: (banner: Banner): Scene => {
    const ink = inkOn(banner.color);
    const [first, second] = banner.goods;
    return {
      width: 780,
      height: 631,
      background: wall(780, 631, banner.color, "sun", 0.56),
      goods: placed([second, 560, 410, 330, 8], [first, 290, 430, 400, -5]),
      words: [
        { x: 60, y: 84, size: 23, text: banner.kicker.toUpperCase(), ink, weight: 600, spacing: 4 },
        ...lines(banner.title, 58, 152, 60, ink),
        { x: 60, y: 196, size: 25, text: banner.text ?? "", ink, weight: 400 },
      ],
    };
  },
  /** Cards of the promotions. */
  card: (banner: Banner): Scene => wideScene(banner, 560, 290, 40),
  /** The blog's list shows all of it, 390 to 268, and the cards of the home page its middle. */
  news: (banner: Banner): Scene => {
    const { goods = [], words = [] } = forms.card(banner);
    return {
      width: 560,
      height: 385,
      background: wall(560, 385, banner.color, "sun", 0.68, 104),
      goods: goods.map((one) => ({ ...one, y: one.y + 48 })),
      words: words.map((line) => ({ ...line, x: line.x + 20, y: line.y + 48 })),
    };
  },
  /** A tile of the flash sale, 293 to 512. */
  tile: (banner: Banner): Scene => {
    const ink = inkOn(banner.color);
    return {
      width: 340,
      height: 594,
      background: wall(340, 594, banner.color, "sun"),
      goods: placed([banner.goods[0], 170, 350, 330, 0]),
      words: [
        { x: 170, y: 62, size: 20, text: banner.kicker, ink, anchor: "middle", weight: 500 },
        { x: 170, y: 112, size: 42, text: banner.title.join(" "), ink, anchor: "middle", weight: 700 },
      ],
    };
  },
  /** Lies on the colour of the sale's row, on which those tiles pass over it. */
  saleGround: (banner: Banner): Scene => ({
    ...forms.tile(banner),
    background: '<circle cx="170" cy="297" r="141" fill="#ffffff" opacity=".13"/>',
  }),
  /** A voucher, torn off at its dashes, 269 to 80. */
  coupon: (banner: Banner): Scene => {
    const ink = inkOn(banner.color);
    return {
      width: 538,
      height: 160,
      background: `<rect width="538" height="160" rx="18" fill="${banner.color}"/><path d="M392 20V140" stroke="${ink}" stroke-opacity=".6" stroke-width="3" stroke-dasharray="8 8"/><circle cx="392" cy="0" r="14" fill="#ffffff"/><circle cx="392" cy="160" r="14" fill="#ffffff"/>`,
      words: [
        { x: 30, y: 62, size: 27, text: banner.title.join(" "), ink, weight: 700 },
        { x: 30, y: 104, size: 20, text: banner.text ?? "", ink, weight: 400 },
        {
          x: 465,
          y: 88,
          size: 130 / Math.max(6, banner.kicker.length * 0.72),
          text: banner.kicker,
          ink,
          weight: 600,
          anchor: "middle",
        },
      ],
    };
  },
  /** A tile of two in a row. */
  half: (banner: Banner): Scene => ({
    width: 360,
    height: 406,
    background: wall(360, 406, banner.color, "arch"),
    goods: placed([banner.goods[1], 252, 236, 230, 7], [banner.goods[0], 142, 216, 290, -4]),
  }),
};

function placed(...entries: [goods: Goods | undefined, x: number, y: number, width: number, turn: number][]): Placed[] {
  return entries.flatMap(([one, x, y, width, turn]) =>
    one ? [{ look: one[0], color: one[1], x, y, width, turn }] : [],
  );
}

const lines = (title: string[], x: number, y: number, size: number, ink: string): Words[] =>
  title.map((text, place) => ({ x, y: y + place * size * 1.08, size, text, ink, weight: 700, spacing: -1 }));

function wideScene(banner: Banner, width: number, height: number, size: number): Scene {
  const ink = inkOn(banner.color);
  const left = height * 0.15;
  const top = height / 2 - (banner.title.length * size * 1.08) / 2 + size * 0.62;
  const [first, second] = banner.goods;
  return {
    width,
    height,
    background: wall(width, height, banner.color, "sun", 0.76),
    goods: placed(
      [second, width * 0.87, height * 0.54, height * 0.74, 8],
      [first, width * 0.69, height * 0.5, height * 0.86, -5],
    ),
    words: [
      {
        x: left,
        y: top - size * 0.98,
        size: size * 0.4,
        text: banner.kicker.toUpperCase(),
        ink,
        weight: 600,
        spacing: 2,
      },
      ...lines(banner.title, left, top, size, ink),
      {
        x: left,
        y: top + (banner.title.length - 0.35) * size * 1.08,
        size: size * 0.42,
        text: banner.text ?? "",
        ink,
        weight: 400,
      },
    ],
  };
}

export const bannerScene = (banner: Banner) => forms[banner.form](banner);

const voucherColors = ["#b5202f", "#22325a", "#2f6f62", "#5a2a3c"];

const voucherBanners = Object.fromEntries(
  vouchers.map(({ code, title, minimum }, place): [string, Banner] => {
    const color = voucherColors[place % voucherColors.length] ?? "#b5202f";
    const text = minimum ? `Min. belanja Rp ${minimum.toLocaleString("id-ID")}` : "Tanpa minimum belanja";
    return [`voucher-${code.toLowerCase()}`, { form: "coupon", color, kicker: code, title: [title], text, goods: [] }];
  }),
);

export const banners: Record<string, Banner> = {
  ...voucherBanners,
  "akhir-tahun": {
    form: "tall",
    color: "#b5202f",
    kicker: "Diskon akhir tahun",
    title: ["Sampai", "50%"],
    text: "Ribuan pilihan, hanya sampai 31 Desember",
    goods: [sageDress, blazer, handbag],
  },
  linen: {
    form: "tall",
    color: "#dcd2c0",
    kicker: "Koleksi baru",
    title: ["Linen untuk", "hari tropis"],
    text: "Ringan, sejuk, makin lembut",
    goods: [linenShirt, skirt, tan],
  },
  batik: {
    form: "tall",
    color: "#22325a",
    kicker: "Karya Nusantara",
    title: ["Batik untuk", "tiap hari"],
    text: "Kawung, parang dan truntum",
    goods: [batik, batikDress],
  },
  rumah: {
    form: "tall",
    color: "#c9a78a",
    kicker: "Rumah",
    title: ["Sudut yang", "lebih hangat"],
    text: "Vas, lampu dan tenun mulai Rp 59.000",
    goods: [lamp, vase, cushion],
  },

  flash: { form: "saleGround", color: "#eb0029", kicker: "Hanya 6 jam", title: ["Flash"], goods: [cream] },
  "flash-30": { form: "tile", color: "#f1d9cf", kicker: "Wanita", title: ["-50%"], goods: [sageDress] },
  "flash-40": { form: "tile", color: "#cfd8dc", kicker: "Pria", title: ["-40%"], goods: [polo] },
  "flash-60": { form: "tile", color: "#e9dcc3", kicker: "Rumah", title: ["-50%"], goods: [lamp] },
  "flash-70": { form: "tile", color: "#ecd5d8", kicker: "Kecantikan", title: ["-30%"], goods: [perfume] },

  "gaya-wanita": { form: "half", color: "#e8cfc4", kicker: "", title: [], goods: [sageDress, handbag] },
  "gaya-pria": { form: "half", color: "#c7d0d6", kicker: "", title: [], goods: [denim, chino] },
  "gaya-anak": { form: "half", color: "#f0dca8", kicker: "", title: [], goods: [childDress, teddy] },
  "gaya-rumah": { form: "half", color: "#cfd6c6", kicker: "", title: [], goods: [vase, cushion] },

  gajian: {
    form: "wide",
    color: "#e6b450",
    kicker: "Kode GAJIAN",
    title: ["Gajian, diskon 10%"],
    text: "Minimum belanja Rp 300.000",
    goods: [sneaker, watch],
  },
  "flash-tas": { form: "saleGround", color: "#eb0029", kicker: "", title: [], goods: [cream] },
  "obral-sepatu": {
    form: "poster",
    color: "#2f6f62",
    kicker: "Pasangan terakhir",
    title: ["Sepatu dan tas"],
    text: "Selama ukuran masih ada",
    goods: [sneaker, backpack],
  },
  clearance: {
    form: "top",
    color: "#8f1020",
    kicker: "Clearance sale",
    title: ["Harga", "terakhir"],
    text: "Selama masih ada",
    goods: [blazer, cream],
  },
  "promo-atas": {
    form: "top",
    color: "#b5202f",
    kicker: "Kode AKHIRTAHUN",
    title: ["Diskon 20%", "akhir tahun"],
    text: "Maksimum Rp 250.000",
    goods: [sageDress, tan],
  },
  "gajian-atas": {
    form: "top",
    color: "#e6b450",
    kicker: "Kode GAJIAN",
    title: ["Gajian,", "diskon 10%"],
    text: "Mulai Rp 300.000",
    goods: [sneaker, watch],
  },
  "hemat-kartu": {
    form: "card",
    color: "#3d5a80",
    kicker: "Kode HEMAT25",
    title: ["Hemat", "Rp 25.000"],
    goods: [denim, chino],
  },
  "gajian-kartu": {
    form: "card",
    color: "#e6b450",
    kicker: "Kode GAJIAN",
    title: ["Gajian,", "diskon 10%"],
    goods: [sneaker, watch],
  },
  "promo-bank": {
    form: "card",
    color: "#24476b",
    kicker: "Kartu kredit",
    title: ["Cicilan 0%", "12 bulan"],
    goods: [watch, tan],
  },
  "promo-dompet": {
    form: "card",
    color: "#2f6f62",
    kicker: "Dompet digital",
    title: ["Cashback", "20%"],
    goods: [sneaker, backpack],
  },
  "promo-toko": {
    form: "card",
    color: "#e7d5bf",
    kicker: "Click & Collect",
    title: ["Ambil di", "toko"],
    goods: [tan, linenShirt],
  },
  "promo-member": {
    form: "card",
    color: "#5a2a3c",
    kicker: "Member",
    title: ["Poin", "ganda"],
    goods: [perfume, lipstick],
  },

  "blog-merawat-linen": {
    form: "news",
    color: "#dcd2c0",
    kicker: "Perawatan",
    title: ["Merawat", "linen"],
    goods: [linenShirt],
  },
  "blog-batik-ke-kantor": {
    form: "news",
    color: "#22325a",
    kicker: "Gaya",
    title: ["Batik", "ke kantor"],
    goods: [batik],
  },
  "blog-lemari-kapsul": {
    form: "news",
    color: "#cfd6c6",
    kicker: "Gaya",
    title: ["Lemari", "kapsul"],
    goods: [blazer, chino],
  },
  "blog-kado-akhir-tahun": {
    form: "news",
    color: "#b5202f",
    kicker: "Kado",
    title: ["Kecil,", "hangat"],
    goods: [teddy, serum],
  },
  poin: {
    form: "strip",
    color: "#22325a",
    kicker: "Kelvanti Rewards",
    title: ["Masuk dan kumpulkan poin"],
    goods: [],
  },
  "blog-rumah-teduh": {
    form: "news",
    color: "#c9a78a",
    kicker: "Rumah",
    title: ["Rumah", "teduh"],
    goods: [lamp, vase],
  },
};
