import { publicVouchers } from "../cart/vouchers.ts";
import { formatRupiah } from "../catalog/formatRupiah.ts";
import type { Look } from "../catalog/productKinds.ts";
import {
  drawButton,
  drawWallBackground,
  getReadableTextColor,
  type PlacedProduct,
  type Scene,
  type SceneText,
} from "./scenes.ts";

type BannerProduct = [look: Look, color: string];

export type Banner = {
  layout: keyof typeof layouts;
  color: string;
  kicker: string;
  title: string[];
  text?: string;
  products: BannerProduct[];
};

const createBannerProduct = (drawing: string, color: string, traits: Record<string, string> = {}): BannerProduct => [
  { drawing, ...traits },
  color,
];

const linenShirt = createBannerProduct("top", "#f4efe6", { neck: "collar", front: "buttons", sleeve: "long" });
const sageDress = createBannerProduct("dress", "#9db09a", { length: "midi", sleeve: "short" });
const batik = createBannerProduct("top", "#7a5237", {
  neck: "mandarin",
  front: "buttons",
  sleeve: "threeQuarter",
  pattern: "kawung",
});
const batikDress = createBannerProduct("dress", "#c0643f", { pattern: "parang", waist: "belt", neck: "v" });
const sneaker = createBannerProduct("sneaker", "#c0643f");
const creamHandbag = createBannerProduct("handbag", "#efe3cf", { strap: "chain" });
const redHandbag = createBannerProduct("handbag", "#7c2331");
const tanHandbag = createBannerProduct("handbag", "#a9693f", { style: "saddle" });
const vase = createBannerProduct("vase", "#c0643f", { shape: "round" });
const lamp = createBannerProduct("lamp", "#1f2f52");
const cushion = createBannerProduct("cushion", "#d9a436", { pattern: "kawung" });
const watch = createBannerProduct("watch", "#c9a227", { strap: "leather" });
const perfume = createBannerProduct("perfume", "#dba6a5");
const serum = createBannerProduct("serum", "#d9a436");
const lipstick = createBannerProduct("lipstick", "#c8202f");
const blazer = createBannerProduct("jacket", "#c0643f", { style: "blazer" });
const denimJacket = createBannerProduct("jacket", "#4d6d94", { style: "denim" });
const chino = createBannerProduct("trousers", "#c8b08c", { cut: "slim" });
const polo = createBannerProduct("top", "#1f2f52", { neck: "polo", sleeve: "short", body: "men" });
const teddy = createBannerProduct("teddy", "#a87a52", { trim: "scarf" });
const childDress = createBannerProduct("dress", "#dba6a5", { length: "mini", sleeve: "balloon", pattern: "dot" });
const backpack = createBannerProduct("backpack", "#6a6f45");
const skirt = createBannerProduct("skirt", "#dba6a5", { cut: "pleat" });

/** Creates the scene for each kind of banner. Sizes are in pixels, two for each point on the phone's screen. */
const layouts = {
  /** The large banner at the top of the home page. */
  tall: (banner: Banner): Scene => {
    const ink = getReadableTextColor(banner.color);
    const lastTitleY = 172 + (banner.title.length - 1) * 78;
    const button = drawButton(60, lastTitleY + 78, 230, 60, ink, banner.color, "Belanja");
    const [first, second, third] = banner.products;
    return {
      width: 780,
      height: 998,
      background: drawWallBackground(780, 998, banner.color, "arch", 0.56),
      products: placeProducts([second, 606, 660, 400, 6], [first, 310, 700, 500, -4], [third, 620, 850, 260, 0]),
      overlay: button.overlay,
      texts: [
        { x: 62, y: 92, size: 23, text: banner.kicker.toUpperCase(), ink, weight: 600, spacing: 4 },
        ...createTitleLines(banner.title, 58, 172, 72, ink),
        { x: 62, y: lastTitleY + 48, size: 25, text: banner.text ?? "", ink, weight: 400 },
        button.label,
      ],
    };
  },
  /** A banner with little height that fills the width of the page. */
  wide: (banner: Banner): Scene => createWideBannerScene(banner, 780, 264, 46),
  /** A single line of text with a button. */
  strip: (banner: Banner): Scene => {
    const ink = getReadableTextColor(banner.color);
    const button = drawButton(604, 24, 144, 54, ink, banner.color, "Lihat");
    return {
      width: 780,
      height: 102,
      background: drawWallBackground(780, 102, banner.color),
      overlay: button.overlay,
      texts: [{ x: 32, y: 61, size: 29, text: banner.title.join(" "), ink, weight: 600 }, button.label],
    };
  },
  /** The banner at the top of the promotion screen. */
  top: (banner: Banner): Scene => createWideBannerScene(banner, 780, 408, 58),
  /** A large banner between the products of the clearance sale. */
  poster: (banner: Banner): Scene => {
    const ink = getReadableTextColor(banner.color);
    const [first, second] = banner.products;
    return {
      width: 780,
      height: 631,
      background: drawWallBackground(780, 631, banner.color, "sun", 0.56),
      products: placeProducts([second, 560, 410, 330, 8], [first, 290, 430, 400, -5]),
      texts: [
        { x: 60, y: 84, size: 23, text: banner.kicker.toUpperCase(), ink, weight: 600, spacing: 4 },
        ...createTitleLines(banner.title, 58, 152, 60, ink),
        { x: 60, y: 196, size: 25, text: banner.text ?? "", ink, weight: 400 },
      ],
    };
  },
  /** A card in the list of promotions. */
  card: (banner: Banner): Scene => createWideBannerScene(banner, 560, 290, 40),
  /** The home page shows only the middle of this picture, so the texts and products need wide margins. */
  news: (banner: Banner): Scene => {
    const { products = [], texts = [] } = layouts.card(banner);
    return {
      width: 560,
      height: 385,
      background: drawWallBackground(560, 385, banner.color, "sun", 0.68, 104),
      products: products.map((product) => ({ ...product, y: product.y + 48 })),
      texts: texts.map((line) => ({ ...line, x: line.x + 20, y: line.y + 48 })),
    };
  },
  /** A tile of the flash sale. */
  tile: (banner: Banner): Scene => {
    const ink = getReadableTextColor(banner.color);
    return {
      width: 340,
      height: 594,
      background: drawWallBackground(340, 594, banner.color, "sun"),
      products: placeProducts([banner.products[0], 170, 350, 330, 0]),
      texts: [
        { x: 170, y: 62, size: 20, text: banner.kicker, ink, anchor: "middle", weight: 500 },
        { x: 170, y: 112, size: 42, text: banner.title.join(" "), ink, anchor: "middle", weight: 700 },
      ],
    };
  },
  /**
   * The other tiles of the flash sale scroll over this one. Its background is transparent and shows the row's colour.
   */
  saleGround: (banner: Banner): Scene => ({
    ...layouts.tile(banner),
    background: '<circle cx="170" cy="297" r="141" fill="#ffffff" opacity=".13"/>',
  }),
  /** A voucher with a dashed line where it can be torn off. */
  coupon: (banner: Banner): Scene => {
    const ink = getReadableTextColor(banner.color);
    return {
      width: 538,
      height: 160,
      background: `<rect width="538" height="160" rx="18" fill="${banner.color}"/><path d="M392 20V140" stroke="${ink}" stroke-opacity=".6" stroke-width="3" stroke-dasharray="8 8"/><circle cx="392" cy="0" r="14" fill="#ffffff"/><circle cx="392" cy="160" r="14" fill="#ffffff"/>`,
      texts: [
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
  /** Two of these tiles share a row. */
  half: (banner: Banner): Scene => ({
    width: 360,
    height: 406,
    background: drawWallBackground(360, 406, banner.color, "arch"),
    products: placeProducts([banner.products[1], 252, 236, 230, 7], [banner.products[0], 142, 216, 290, -4]),
  }),
};

function placeProducts(
  ...entries: [product: BannerProduct | undefined, x: number, y: number, width: number, rotation: number][]
): PlacedProduct[] {
  return entries.flatMap(([product, x, y, width, rotation]) => {
    if (!product) return [];
    const [look, color] = product;
    return [{ look, color, x, y, width, rotation }];
  });
}

const createTitleLines = (title: string[], x: number, y: number, size: number, ink: string): SceneText[] =>
  title.map((text, index) => ({ x, y: y + index * size * 1.08, size, text, ink, weight: 700, spacing: -1 }));

function createWideBannerScene(banner: Banner, width: number, height: number, titleSize: number): Scene {
  const ink = getReadableTextColor(banner.color);
  const x = height * 0.15;
  const titleY = height / 2 - (banner.title.length * titleSize * 1.08) / 2 + titleSize * 0.62;
  const kickerY = titleY - titleSize * 0.98;
  const textY = titleY + (banner.title.length - 0.35) * titleSize * 1.08;
  const [first, second] = banner.products;
  return {
    width,
    height,
    background: drawWallBackground(width, height, banner.color, "sun", 0.76),
    products: placeProducts(
      [second, width * 0.87, height * 0.54, height * 0.74, 8],
      [first, width * 0.69, height * 0.5, height * 0.86, -5],
    ),
    texts: [
      { x, y: kickerY, size: titleSize * 0.4, text: banner.kicker.toUpperCase(), ink, weight: 600, spacing: 2 },
      ...createTitleLines(banner.title, x, titleY, titleSize, ink),
      { x, y: textY, size: titleSize * 0.42, text: banner.text ?? "", ink, weight: 400 },
    ],
  };
}

export const createBannerScene = (banner: Banner) => layouts[banner.layout](banner);

const voucherColors = ["#b5202f", "#22325a", "#2f6f62", "#5a2a3c"];

const voucherBanners = Object.fromEntries(
  publicVouchers.map(({ code, title, minimum }, index): [string, Banner] => {
    const color = voucherColors[index % voucherColors.length] ?? "#b5202f";
    const text = minimum ? `Min. belanja ${formatRupiah(minimum)}` : "Tanpa minimum belanja";
    return [
      `voucher-${code.toLowerCase()}`,
      { layout: "coupon", color, kicker: code, title: [title], text, products: [] },
    ];
  }),
);

/** Banners of the content pages. The keys are part of the pictures' URLs. */
export const banners: Record<string, Banner> = {
  ...voucherBanners,
  "akhir-tahun": {
    layout: "tall",
    color: "#b5202f",
    kicker: "Diskon akhir tahun",
    title: ["Sampai", "50%"],
    text: "Ribuan pilihan, hanya sampai 31 Desember",
    products: [sageDress, blazer, redHandbag],
  },
  linen: {
    layout: "tall",
    color: "#dcd2c0",
    kicker: "Koleksi baru",
    title: ["Linen untuk", "hari tropis"],
    text: "Ringan, sejuk, makin lembut",
    products: [linenShirt, skirt, tanHandbag],
  },
  batik: {
    layout: "tall",
    color: "#22325a",
    kicker: "Karya Nusantara",
    title: ["Batik untuk", "tiap hari"],
    text: "Kawung, parang dan truntum",
    products: [batik, batikDress],
  },
  rumah: {
    layout: "tall",
    color: "#c9a78a",
    kicker: "Rumah",
    title: ["Sudut yang", "lebih hangat"],
    text: "Vas, lampu dan tenun mulai Rp 59.000",
    products: [lamp, vase, cushion],
  },

  flash: { layout: "saleGround", color: "#eb0029", kicker: "Hanya 6 jam", title: ["Flash"], products: [creamHandbag] },
  "flash-30": { layout: "tile", color: "#f1d9cf", kicker: "Wanita", title: ["-50%"], products: [sageDress] },
  "flash-40": { layout: "tile", color: "#cfd8dc", kicker: "Pria", title: ["-40%"], products: [polo] },
  "flash-60": { layout: "tile", color: "#e9dcc3", kicker: "Rumah", title: ["-50%"], products: [lamp] },
  "flash-70": { layout: "tile", color: "#ecd5d8", kicker: "Kecantikan", title: ["-30%"], products: [perfume] },

  "gaya-wanita": { layout: "half", color: "#e8cfc4", kicker: "", title: [], products: [sageDress, redHandbag] },
  "gaya-pria": { layout: "half", color: "#c7d0d6", kicker: "", title: [], products: [denimJacket, chino] },
  "gaya-anak": { layout: "half", color: "#f0dca8", kicker: "", title: [], products: [childDress, teddy] },
  "gaya-rumah": { layout: "half", color: "#cfd6c6", kicker: "", title: [], products: [vase, cushion] },

  gajian: {
    layout: "wide",
    color: "#e6b450",
    kicker: "Kode GAJIAN",
    title: ["Gajian, diskon 10%"],
    text: "Minimum belanja Rp 300.000",
    products: [sneaker, watch],
  },
  "flash-tas": { layout: "saleGround", color: "#eb0029", kicker: "", title: [], products: [creamHandbag] },
  "obral-sepatu": {
    layout: "poster",
    color: "#2f6f62",
    kicker: "Pasangan terakhir",
    title: ["Sepatu dan tas"],
    text: "Selama ukuran masih ada",
    products: [sneaker, backpack],
  },
  clearance: {
    layout: "top",
    color: "#8f1020",
    kicker: "Clearance sale",
    title: ["Harga", "terakhir"],
    text: "Selama masih ada",
    products: [blazer, creamHandbag],
  },
  "promo-atas": {
    layout: "top",
    color: "#b5202f",
    kicker: "Kode AKHIRTAHUN",
    title: ["Diskon 20%", "akhir tahun"],
    text: "Maksimum Rp 250.000",
    products: [sageDress, tanHandbag],
  },
  "gajian-atas": {
    layout: "top",
    color: "#e6b450",
    kicker: "Kode GAJIAN",
    title: ["Gajian,", "diskon 10%"],
    text: "Mulai Rp 300.000",
    products: [sneaker, watch],
  },
  "hemat-kartu": {
    layout: "card",
    color: "#3d5a80",
    kicker: "Kode HEMAT25",
    title: ["Hemat", "Rp 25.000"],
    products: [denimJacket, chino],
  },
  "gajian-kartu": {
    layout: "card",
    color: "#e6b450",
    kicker: "Kode GAJIAN",
    title: ["Gajian,", "diskon 10%"],
    products: [sneaker, watch],
  },
  "promo-bank": {
    layout: "card",
    color: "#24476b",
    kicker: "Kartu kredit",
    title: ["Cicilan 0%", "12 bulan"],
    products: [watch, tanHandbag],
  },
  "promo-dompet": {
    layout: "card",
    color: "#2f6f62",
    kicker: "Dompet digital",
    title: ["Cashback", "20%"],
    products: [sneaker, backpack],
  },
  "promo-toko": {
    layout: "card",
    color: "#e7d5bf",
    kicker: "Click & Collect",
    title: ["Ambil di", "toko"],
    products: [tanHandbag, linenShirt],
  },
  "promo-member": {
    layout: "card",
    color: "#5a2a3c",
    kicker: "Member",
    title: ["Poin", "ganda"],
    products: [perfume, lipstick],
  },

  "blog-merawat-linen": {
    layout: "news",
    color: "#dcd2c0",
    kicker: "Perawatan",
    title: ["Merawat", "linen"],
    products: [linenShirt],
  },
  "blog-batik-ke-kantor": {
    layout: "news",
    color: "#22325a",
    kicker: "Gaya",
    title: ["Batik", "ke kantor"],
    products: [batik],
  },
  "blog-lemari-kapsul": {
    layout: "news",
    color: "#cfd6c6",
    kicker: "Gaya",
    title: ["Lemari", "kapsul"],
    products: [blazer, chino],
  },
  "blog-kado-akhir-tahun": {
    layout: "news",
    color: "#b5202f",
    kicker: "Kado",
    title: ["Kecil,", "hangat"],
    products: [teddy, serum],
  },
  poin: {
    layout: "strip",
    color: "#22325a",
    kicker: "Kelvanti Rewards",
    title: ["Masuk dan kumpulkan poin"],
    products: [],
  },
  "blog-rumah-teduh": {
    layout: "news",
    color: "#c9a78a",
    kicker: "Rumah",
    title: ["Rumah", "teduh"],
    products: [lamp, vase],
  },
};
