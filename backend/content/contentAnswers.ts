import { type Answer, type Answers, Refusal } from "../answer.ts";
import { brands } from "../catalog/brands.ts";
import { type Category, campaigns, departments } from "../catalog/categories.ts";
import { flashSegments } from "../catalog/listing.ts";
import { productById, products } from "../catalog/products.ts";
import { clock, flashTimes } from "./flashSale.ts";
import { flashRow, homePage, yearEnd, yearEndPage } from "./homePage.ts";
import { infoBlocks } from "./infoBlocks.ts";
import {
  countdown,
  embedded,
  heading,
  html,
  image,
  type PageNode,
  root,
  row,
  slider,
  slides,
  strip,
  toBrand,
  toCategory,
} from "./pageNodes.ts";
import { sizeChart } from "./sizeChart.ts";

type Block = (origin: string) => PageNode;

const banner = (origin: string, name: string) => `${origin}/media/banner/${name}.png`;
const brandTiles = (origin: string, from: number, to: number) =>
  slider(
    slides(
      "BRAND",
      brands
        .slice(from, to)
        .map(({ id, label }) => ({ media: `${origin}/media/brand/${id}.png`, ...toBrand(id, label) })),
    ),
    { show_arrows: true },
  );

const { sale, flashSale } = campaigns;

/** Blocks that are read by position keep the places that the application looks at. */
const blocks: Record<string, Block> = {
  popular_brands_mobile: (origin) => root(row(brandTiles(origin, 0, 10))),
  favorite_brands_mobile: (origin) => root(row(brandTiles(origin, 20, 34))),
  mobile_pdp_brand_popular_slider: (origin) => root(row(heading("Brand Populer"), brandTiles(origin, 4, 16))),
  "flash-sale-widget": () => {
    const { nextStart } = flashTimes();
    return root(row(embedded(countdown("Flash Sale", Date.now(), nextStart))));
  },
  [flashSegments]: () => {
    const { start, end, nextStart } = flashTimes();
    const titles = (...texts: string[]): PageNode => ({ type: "column", children: texts.map(heading) });
    const now: PageNode = { type: "column", children: [embedded(countdown("", start, end))] };
    const later: PageNode = { type: "column", children: [] };
    const segments = [titles("Sedang berlangsung", clock(start)), now, titles("Segera", clock(nextStart)), later];
    return root(row({ type: "column-group", children: segments }));
  },
  promo_banner: (origin) =>
    root(
      row(
        slider(
          slides("PROMO_TOP", [
            { media: banner(origin, "promo-atas"), ...toCategory(sale.id, sale.name) },
            { media: banner(origin, "gajian-atas"), ...toCategory(sale.id, sale.name) },
          ]),
          { infinite_loop: true },
        ),
      ),
    ),
  clearance_banner: (origin) => root(row(image(banner(origin, "clearance"), toCategory(sale.id, sale.name)))),
  promo_clearance_mobile: (origin) =>
    root(
      row(
        heading("Clearance Sale"),
        strip(products.filter(({ categories }) => categories.includes(flashSale.id)).slice(0, 12)),
      ),
      flashRow((name) => banner(origin, name === "flash" ? "flash-tas" : name)),
      row(image(banner(origin, "obral-sepatu"), toCategory(sale.id, sale.name))),
    ),
};

function brandStory(origin: string, id: string) {
  const brand = brands.find((one) => String(one.id) === id);
  if (!brand) return undefined;
  const own = products.filter((product) => product.brand === brand);
  return root(
    row(heading(`Cerita ${brand.label}`), html(`<p>${brand.story}.</p>`)),
    row(image(`${origin}/media/brand/${id}-banner.png`, toBrand(brand.id, brand.label))),
    row(heading("Pilihan Kami"), strip(own.slice(0, 10))),
  );
}

function block(name: string, origin: string) {
  const found = (blocks[name] ?? infoBlocks[name])?.(origin) ?? brandStory(origin, name);
  if (!found) throw new Refusal(404, "Konten tidak ditemukan.");
  return found;
}

const pages: Record<string, Block> = { "new-mobile-home-page": homePage, [yearEnd]: yearEndPage };

const named =
  (name: string): Answer =>
  ({ origin }) =>
    block(name, origin);

/** Menus link each category; `depth` levels of them. */
function menuNode({ id, name, level, children }: Category, origin: string, depth: number): object {
  return {
    id,
    name,
    level,
    link_type: "category",
    link_type_data: String(id),
    thumbnail: `${origin}/media/menu/${id}.png`,
    header_image: level === 1 ? `${origin}/media/menu/${id}-header.png` : "",
    background_color: "",
    text_color: "",
    children: depth > 1 ? children.map((child) => menuNode(child, origin, depth - 1)) : [],
  };
}

const extraMenu = (id: number, name: string, link_type: string, link_type_data: string) => ({
  id,
  name,
  level: 1,
  link_type,
  link_type_data,
  thumbnail: "",
  header_image: "",
  background_color: "",
  text_color: "",
  children: [],
});

const day = 86_400_000;

const promoRows: [category: string, title: string, image: string, text: string, code: string][] = [
  ["Promo Online", "Hemat Rp 25.000", "hemat-kartu", "Rp 150.000", "HEMAT25"],
  ["Promo Online", "Gajian: diskon 10%", "gajian-kartu", "Rp 300.000", "GAJIAN"],
  ["Promo Online", "Akhir tahun: diskon 20%", "promo-atas", "Rp 500.000", "AKHIRTAHUN"],
  ["Promo Toko", "Ambil di toko, hemat ongkir", "promo-toko", "", ""],
  ["Promo Toko", "Poin ganda untuk member", "promo-member", "", ""],
  ["Promo Partner", "Cicilan 0% sampai 12 bulan", "promo-bank", "", ""],
];

const dateText = (time: number) =>
  new Date(time).toLocaleDateString("id-ID", {
    day: "numeric",
    month: "long",
    year: "numeric",
    timeZone: "Asia/Jakarta",
  });

export const contentAnswers = {
  GetCMS: ({ params, origin }) => {
    const page = pages[params.pageIdentifier ?? ""];
    if (!page) throw new Refusal(404, "Halaman tidak ditemukan.");
    return page(origin);
  },
  GetFlashSale: () => {
    const { start, end } = flashTimes();
    const time_left = Math.round((end - Date.now()) / 1000);
    const countdowns = { countdown: { title: "Flash Sale", time_left } };
    return { ...root(row(embedded(countdown("Flash Sale", start, end)))), countdown: countdowns };
  },
  GetCMSBlock: ({ params, origin }) => block(params.blockIdentifier ?? "", origin),
  GetFlashSaleUpcoming: named("flash-sale-widget"),
  GetPopularBrand: named("popular_brands_mobile"),
  GetFavoriteBrand: named("favorite_brands_mobile"),
  GetPopularBrandPdp: named("mobile_pdp_brand_popular_slider"),
  GetPromoBanner: named("promo_banner"),
  GetClearanceBanner: named("clearance_banner"),
  GetClearanceSales: named("promo_clearance_mobile"),
  GetPromoBuyOneGetOne: ({ origin }) => [`${origin}/media/banner/gajian.png`, String(sale.id)],
  GetProductSizeChart: ({ origin, query }) => {
    const product = productById(Number(query.productId));
    const brand_popular = block("mobile_pdp_brand_popular_slider", origin);
    return JSON.stringify({ sizechart: product ? sizeChart(product) : "", brand_popular });
  },

  GetCategoryMegaMenus: ({ origin }) => ({
    name: "Menu",
    children: [
      ...departments.map((category) => menuNode(category, origin, 3)),
      extraMenu(9001, "Semua BRANDS", "custom_link", "brand"),
      extraMenu(9002, "Promo", "custom_link", "Promo"),
      extraMenu(9004, "Akhir Tahun", "cms_page", yearEnd),
    ],
  }),
  GetCategoryListingMegaMenus: ({ origin }) => ({
    name: "Kategori",
    children: [
      ...departments.map((category) => menuNode(category, origin, 4)),
      { ...extraMenu(9003, sale.name, "category", String(sale.id)), thumbnail: `${origin}/media/menu/${sale.id}.png` },
    ],
  }),

  GetPromo: () =>
    promoRows.map(([category, promo_title, image, short_description, voucher_code], place) => ({
      promo_id: place + 1,
      category,
      promo_title,
      slide_name: promo_title,
      event_label: promo_title,
      image: `media/banner/${image}.png`,
      start_date: dateText(Date.now() - 5 * day),
      end_date: dateText(Date.now() + (9 + place) * day),
      short_description,
      voucher_code,
      description: `<p>${promo_title}. Berlaku untuk produk bertanda promo selama persediaan masih ada.</p>`,
    })),
} satisfies Answers;
