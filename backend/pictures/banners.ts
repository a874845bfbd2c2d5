/*
 * Describes the banners of the content pages as plain data, looked up by the key used in a
 * picture's URL. Reusable product looks come first, then one coupon banner is generated for each
 * public voucher, and the exported table combines these with the handwritten banners. Everything
 * is computed once, when the module loads, and nothing is drawn here: `createBannerScene` later
 * picks the layout function that `layout` names. Layouts read `products` by position, so swapping
 * two entries swaps their places in the picture.
 */
import { publicVouchers } from "../cart/vouchers.ts";
import { formatRupiah } from "../catalog/formatRupiah.ts";
import { men } from "../catalog/men.ts";
import { beauty, home } from "../catalog/otherDepartments.ts";
import { women } from "../catalog/women.ts";
import type { Banner } from "./bannerLayouts.ts";
import type { ColoredProduct } from "./scenes.ts";

/**
 * `traits` accepts any string keys and values, so the compiler does not catch a misspelt trait.
 * Such a mistake shows only in the picture, for example as the default box shape when
 * `drawHandbag` does not know a style. The traits are spread last, so a `drawing` key among them
 * would replace the first argument.
 */
const createBannerProduct = (drawing: string, color: string, traits: Record<string, string> = {}): ColoredProduct => ({
  look: { drawing, ...traits },
  color,
});

/**
 * These constants are shared between banners, so changing one alters each picture that uses it.
 * This shirt appears in `linen`, `promo-toko` and `blog-merawat-linen`.
 */
const linenShirt = createBannerProduct("top", "#f4efe6", { neck: "collar", front: "buttons", sleeve: "long" });
/**
 * Used in four banners with backgrounds from deep red to pale pink, so a new colour has to stand
 * out against all of them.
 */
const sageDress = createBannerProduct("dress", "#9db09a", { length: "midi", sleeve: "short" });
const batikBlouse = createBannerProduct("top", "#7a5237", {
  neck: "mandarin",
  front: "buttons",
  sleeve: "threeQuarter",
  pattern: "kawung",
});
const batikDress = createBannerProduct("dress", "#c0643f", { pattern: "parang", waist: "belt", neck: "v" });
const sneaker = createBannerProduct("sneaker", "#c0643f");
/**
 * Without a `style`, `drawHandbag` uses the box shape, so the chain is the only trait needed. The
 * bag is shown on both red flash sale grounds and in `clearance`.
 */
const creamHandbag = createBannerProduct("handbag", "#efe3cf", { strap: "chain" });
const redHandbag = createBannerProduct("handbag", "#7c2331");
/**
 * The saddle shape brings its own flap, strap curve and clasp position. With no `strap` trait, the
 * bag gets the plain strap in a darker shade of its colour.
 */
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
/**
 * "slim" must match a key of `trouserCuts`, otherwise the trousers are drawn with the straight
 * cut.
 */
const chino = createBannerProduct("trousers", "#c8b08c", { cut: "slim" });
const polo = createBannerProduct("top", "#1f2f52", { neck: "polo", sleeve: "short", body: "men" });
/**
 * Without this trim the teddy would wear a bow, since `drawTeddy` treats each value other than
 * "scarf" as a bow.
 */
const teddy = createBannerProduct("teddy", "#a87a52", { trim: "scarf" });
const childDress = createBannerProduct("dress", "#dba6a5", { length: "mini", sleeve: "balloon", pattern: "dot" });
/**
 * Any style other than "roll", including none, gives the backpack with the rounded top.
 */
const backpack = createBannerProduct("backpack", "#6a6f45");
/**
 * This cut also switches `drawSkirt` from soft folds to sharp ones.
 */
const skirt = createBannerProduct("skirt", "#dba6a5", { cut: "pleat" });

/**
 * Coupon texts are white, so each colour here must be dark enough to keep them readable.
 */
const voucherColors = ["#b5202f", "#22325a", "#2f6f62", "#5a2a3c"];

/**
 * Keys are the lower-case codes with a prefix: HEMAT25 becomes `voucher-hemat25`. Two codes that
 * differ only in case would share a key, and the later voucher would win. The result is spread
 * first into `banners`, so a handwritten entry with the same key replaces the generated one.
 */
const voucherBanners = Object.fromEntries(
  publicVouchers.map(({ code, title, minimum }, index): [string, Banner] => {
    // Colours repeat in list order: with four colours, the fifth voucher has index 4, and 4 % 4 =
    // 0 gives the first colour again. Inserting a voucher therefore recolours the ones after it.
    // The fallback applies only if the colour list is empty.
    const color = voucherColors[index % voucherColors.length] ?? "#b5202f";
    // A minimum of 0 is treated like a missing one and gives the text for no minimum.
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
    products: [batikBlouse, batikDress],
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
  [`flash-${women.id}`]: { layout: "tile", color: "#f1d9cf", kicker: "Wanita", title: ["-50%"], products: [sageDress] },
  [`flash-${men.id}`]: { layout: "tile", color: "#cfd8dc", kicker: "Pria", title: ["-40%"], products: [polo] },
  [`flash-${home.id}`]: { layout: "tile", color: "#e9dcc3", kicker: "Rumah", title: ["-50%"], products: [lamp] },
  [`flash-${beauty.id}`]: {
    layout: "tile",
    color: "#ecd5d8",
    kicker: "Kecantikan",
    title: ["-30%"],
    products: [perfume],
  },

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
  poin: {
    layout: "strip",
    color: "#22325a",
    kicker: "Kelvanti Rewards",
    title: ["Masuk dan kumpulkan poin"],
    products: [],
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
    products: [batikBlouse],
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
  "blog-rumah-teduh": {
    layout: "news",
    color: "#c9a78a",
    kicker: "Rumah",
    title: ["Rumah", "teduh"],
    products: [lamp, vase],
  },
};
