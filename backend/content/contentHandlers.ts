import { type Brand, brands } from "../catalog/brands.ts";
import { type Category, campaigns, departments } from "../catalog/categories.ts";
import { flashSaleBlockId } from "../catalog/listing.ts";
import { findProductById, products } from "../catalog/products.ts";
import { type Handler, type Handlers, RequestError } from "../handler.ts";
import { day } from "../time.ts";
import { contactLinks } from "./editorTexts.ts";
import { formatClockTime, getCurrentFlashSaleTimeSlot } from "./flashSale.ts";
import { buildFlashSaleRow, buildHomePage, buildYearEndPage, getBannerUrl, yearEndPageId } from "./homePage.ts";
import { infoBlocks } from "./infoBlocks.ts";
import {
  column,
  columnGroup,
  countdown,
  embedInText,
  fullWidthRow,
  heading,
  htmlText,
  image,
  linkToBrand,
  linkToCategory,
  type PageNode,
  productCarousel,
  root,
  row,
  slider,
  switchedOffRow,
} from "./pageNodes.ts";
import { renderSizeChart } from "./renderSizeChart.ts";

type BlockBuilder = (origin: string) => PageNode;

function createBrandSlider(origin: string, shownBrands: Brand[]) {
  const entries = shownBrands.map(({ id, label }) => ({
    media: `${origin}/media/brand/${id}.png`,
    ...linkToBrand(id, label),
  }));
  return slider("BRAND", entries, { show_arrows: true });
}

const { sale, flashSale } = campaigns;

/** Don't change the order of nodes: the application finds some parts of these blocks by their position. */
const blockBuilders: Record<string, BlockBuilder> = {
  popular_brands_mobile: (origin) => root(row(createBrandSlider(origin, brands.slice(0, 10)))),
  favorite_brands_mobile: (origin) => root(row(createBrandSlider(origin, brands.slice(20, 34)))),
  mobile_pdp_brand_popular_slider: (origin) =>
    root(row(heading("Brand Populer"), createBrandSlider(origin, brands.slice(4, 16)))),
  "flash-sale-widget": () => {
    const { end: nextStart } = getCurrentFlashSaleTimeSlot();
    return root(row(embedInText(countdown("Flash Sale", Date.now(), nextStart))));
  },
  [flashSaleBlockId]: () => {
    const { start, end } = getCurrentFlashSaleTimeSlot();
    return root(
      row(
        columnGroup(
          column(heading("Sedang berlangsung"), heading(formatClockTime(start))),
          column(embedInText(countdown("", start, end))),
          column(heading("Segera"), heading(formatClockTime(end))),
          // With a fourth column, the application also shows the next time slot.
          column(),
        ),
      ),
    );
  },
  promo_banner: (origin) =>
    root(
      row(
        slider(
          "PROMO_TOP",
          [
            { media: getBannerUrl(origin, "promo-atas"), ...linkToCategory(sale) },
            { media: getBannerUrl(origin, "gajian-atas"), ...linkToCategory(sale) },
          ],
          { infinite_loop: true },
        ),
      ),
    ),
  clearance_banner: (origin) => root(row(image(getBannerUrl(origin, "clearance"), linkToCategory(sale)))),
  promo_clearance_mobile: (origin) =>
    root(
      switchedOffRow,
      row(
        heading("Clearance Sale"),
        productCarousel(products.filter(({ categoryIds }) => categoryIds.includes(flashSale.id)).slice(0, 12)),
      ),
      fullWidthRow(htmlText('<p style="color:#fff">Obral berlaku selama persediaan masih ada.</p>')),
      buildFlashSaleRow(origin, "flash-tas"),
      row(image(getBannerUrl(origin, "obral-sepatu"), linkToCategory(sale))),
    ),
};

/** The name of this block is the brand's id, see `brand_content_block_id`. */
function buildBrandStory(origin: string, id: string) {
  const brand = brands.find((candidate) => String(candidate.id) === id);
  if (!brand) return undefined;
  const brandProducts = products.filter((product) => product.brand === brand);
  return root(
    row(heading(`Cerita ${brand.label}`), htmlText(`<p>${brand.story}.</p>`)),
    row(image(`${origin}/media/brand/${id}-banner.png`, linkToBrand(brand.id, brand.label))),
    row(heading("Pilihan Kami"), productCarousel(brandProducts.slice(0, 10))),
  );
}

function buildContentBlock(name: string, origin: string) {
  const buildKnownBlock = blockBuilders[name] ?? infoBlocks[name];
  const block = buildKnownBlock ? buildKnownBlock(origin) : buildBrandStory(origin, name);
  if (!block) throw new RequestError(404, "Konten tidak ditemukan.");
  return block;
}

const pageBuilders: Record<string, BlockBuilder> = {
  "new-mobile-home-page": buildHomePage,
  [yearEndPageId]: buildYearEndPage,
};

const createBlockHandler =
  (name: string): Handler =>
  ({ origin }) =>
    buildContentBlock(name, origin);

type MenuLink = { id: number; name: string; link_type: string; link_type_data: string };

const createMenuNode = (link: MenuLink) => ({
  ...link,
  level: 1,
  thumbnail: "",
  header_image: "",
  background_color: "",
  text_color: "",
  children: [] as object[],
});

function createCategoryMenu({ id, name, level, children }: Category, origin: string, levelCount: number): object {
  return {
    ...createMenuNode({ id, name, link_type: "category", link_type_data: String(id) }),
    level,
    thumbnail: `${origin}/media/menu/${id}.png`,
    header_image: level === 1 ? `${origin}/media/menu/${id}-header.png` : "",
    children: levelCount > 1 ? children.map((child) => createCategoryMenu(child, origin, levelCount - 1)) : [],
  };
}

const createDepartmentMenus = (origin: string, { levelCount }: { levelCount: number }) =>
  departments.map((department) => createCategoryMenu(department, origin, levelCount));

const promoRows: [category: string, title: string, image: string, minimum: string, voucherCode: string][] = [
  ["Promo Online", "Hemat Rp 25.000", "hemat-kartu", "Rp 150.000", "HEMAT25"],
  ["Promo Online", "Gajian: diskon 10%", "gajian-kartu", "Rp 300.000", "GAJIAN"],
  ["Promo Online", "Akhir tahun: diskon 20%", "promo-atas", "Rp 500.000", "AKHIRTAHUN"],
  ["Promo Toko", "Ambil di toko, hemat ongkir", "promo-toko", "", ""],
  ["Promo Toko", "Poin ganda untuk member", "promo-member", "", ""],
  ["Promo Partner", "Cicilan 0% sampai 12 bulan", "promo-bank", "", ""],
];

const formatDate = (time: number) =>
  new Date(time).toLocaleDateString("id-ID", {
    day: "numeric",
    month: "long",
    year: "numeric",
    timeZone: "Asia/Jakarta",
  });

export const contentHandlers = {
  GetCMS: ({ params, origin }) => {
    const buildPage = pageBuilders[params.pageIdentifier ?? ""];
    if (!buildPage) throw new RequestError(404, "Halaman tidak ditemukan.");
    return buildPage(origin);
  },
  GetFlashSale: () => {
    const { start, end } = getCurrentFlashSaleTimeSlot();
    const time_left = Math.round((end - Date.now()) / 1000);
    return {
      ...root(row(embedInText(countdown("Flash Sale", start, end)))),
      countdown: { countdown: { title: "Flash Sale", time_left } },
    };
  },
  GetCMSBlock: ({ params, origin }) => buildContentBlock(params.blockIdentifier ?? "", origin),
  GetFlashSaleUpcoming: createBlockHandler("flash-sale-widget"),
  GetPopularBrand: createBlockHandler("popular_brands_mobile"),
  GetFavoriteBrand: createBlockHandler("favorite_brands_mobile"),
  GetPopularBrandPdp: createBlockHandler("mobile_pdp_brand_popular_slider"),
  GetPromoBanner: createBlockHandler("promo_banner"),
  GetClearanceBanner: createBlockHandler("clearance_banner"),
  GetClearanceSales: createBlockHandler("promo_clearance_mobile"),
  GetPromoBuyOneGetOne: ({ origin }) => [`${origin}/media/banner/gajian.png`, String(sale.id)],
  GetProductSizeChart: ({ origin, query }) => {
    const product = findProductById(Number(query.productId));
    const brand_popular = buildContentBlock("mobile_pdp_brand_popular_slider", origin);
    return JSON.stringify({ sizechart: product ? renderSizeChart(product) : "", brand_popular });
  },

  GetCategoryMegaMenus: ({ origin }) => ({
    name: "Menu",
    children: [
      ...createDepartmentMenus(origin, { levelCount: 3 }),
      createMenuNode({ id: 9001, name: "Semua BRANDS", link_type: "custom_link", link_type_data: "brand" }),
      createMenuNode({ id: 9002, name: "Promo", link_type: "custom_link", link_type_data: "Promo" }),
      createMenuNode({ id: 9004, name: "Akhir Tahun", link_type: "cms_page", link_type_data: yearEndPageId }),
    ],
  }),
  GetCategoryListingMegaMenus: ({ origin }) => ({
    name: "Kategori",
    children: [
      ...createDepartmentMenus(origin, { levelCount: 4 }),
      {
        ...createMenuNode({ id: 9003, name: sale.name, link_type: "category", link_type_data: String(sale.id) }),
        thumbnail: `${origin}/media/menu/${sale.id}.png`,
      },
    ],
  }),

  GetPromo: () =>
    promoRows.map(([category, promo_title, imageName, short_description, voucher_code], index) => ({
      promo_id: index + 1,
      category,
      promo_title,
      slide_name: promo_title,
      event_label: promo_title,
      image: `media/banner/${imageName}.png`,
      start_date: formatDate(Date.now() - 5 * day),
      end_date: formatDate(Date.now() + (9 + index) * day),
      short_description,
      voucher_code,
      description: `<p>${promo_title}. Berlaku untuk produk bertanda promo selama persediaan masih ada.</p>${contactLinks}`,
    })),
} satisfies Handlers;
