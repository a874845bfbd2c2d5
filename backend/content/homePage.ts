import { publicVouchers } from "../cart/vouchers.ts";
import { brands } from "../catalog/brands.ts";
import { campaigns, getCategoryByPath, rootCategoryId } from "../catalog/categories.ts";
import { getDiscountPercent, isNew, isSoldOut, type Product, products } from "../catalog/products.ts";
import { fullScreenPanel } from "./editorTexts.ts";
import { getCurrentFlashSaleTimeSlot } from "./flashSale.ts";
import {
  button,
  type CategoryOrCampaign,
  coloredRow,
  column,
  columnGroup,
  countdown,
  createCustomLink,
  embedInText,
  heading,
  htmlText,
  image,
  linkToBrand,
  linkToCategory,
  linkToContentPage,
  productCarousel,
  recommendation,
  root,
  row,
  slider,
  switchedOffRow,
} from "./pageNodes.ts";

/** Returns at most three products of each kind, so that a carousel doesn't contain only dresses. */
function findBestSellers(isWanted: (product: Product) => boolean) {
  const countByDrawing = new Map<string, number>();
  return products
    .filter((product) => isWanted(product) && !isSoldOut(product))
    .sort((one, other) => other.sold - one.sold)
    .filter(({ look }) => {
      const count = (countByDrawing.get(look.drawing) ?? 0) + 1;
      countByDrawing.set(look.drawing, count);
      return count <= 3;
    })
    .slice(0, 12);
}

const isInAnyCategory =
  (...ids: number[]) =>
  ({ categoryIds }: Product) =>
    ids.some((id) => categoryIds.includes(id));

const isInAllCategories =
  (...ids: number[]) =>
  ({ categoryIds }: Product) =>
    ids.every((id) => categoryIds.includes(id));

const women = getCategoryByPath("Wanita");
const men = getCategoryByPath("Pria");
const children = getCategoryByPath("Anak");
const home = getCategoryByPath("Rumah");
const beauty = getCategoryByPath("Kecantikan");
const { sale, newest, flashSale } = campaigns;

const createSeeAllButton = (target: CategoryOrCampaign) => button("Lihat Semua", linkToCategory(target));

const popularCategories = [
  getCategoryByPath("Wanita", "Pakaian", "Dress"),
  getCategoryByPath("Wanita", "Sepatu", "Sepatu Santai"),
  getCategoryByPath("Pria", "Pakaian", "Atasan"),
  getCategoryByPath("Wanita", "Tas & Aksesori", "Tas"),
  getCategoryByPath("Rumah", "Ruang Keluarga", "Dekorasi"),
  getCategoryByPath("Kecantikan", "Perawatan & Riasan", "Perawatan Kulit"),
];

const featuredBrands = brands.filter(({ label }) =>
  ["Arumdalu", "Sagara", "Rimba Kulit", "Gayatri", "Waktu Baik"].includes(label),
);

export const getBannerUrl = (origin: string, name: string) => `${origin}/media/banner/${name}.png`;

export function buildFlashSaleRow(origin: string, firstBanner: "flash" | "flash-tas") {
  const { start, end } = getCurrentFlashSaleTimeSlot();
  const tiles = [women, men, home, beauty].map(({ id }) => ({
    media: getBannerUrl(origin, `flash-${id}`),
    ...linkToCategory(flashSale),
  }));
  return row(
    embedInText(countdown("Flash Sale", start, end)),
    slider("FLASH", [{ media: getBannerUrl(origin, firstBanner), ...linkToCategory(flashSale) }, ...tiles], {
      background_color: "#EB0029",
      show_arrows: true,
    }),
    button("Lihat Semua", linkToCategory(flashSale), "secondary"),
  );
}

function buildPromotionRow(origin: string) {
  const cards: [media: string, tab: string, caption: string, target: CategoryOrCampaign][] = [
    ["promo-bank", "Bank", "Cicilan 0% sampai 12 bulan", sale],
    ["promo-dompet", "Bank", "Cashback 20% dompet digital", sale],
    ["promo-toko", "Toko", "Ambil di toko, hemat ongkir", newest],
    ["promo-member", "Toko", "Poin ganda untuk member", newest],
  ];
  const slides = cards.map(([media, tab, caption, target]) => ({
    media: getBannerUrl(origin, media),
    tab,
    caption,
    ...linkToCategory(target),
  }));
  return row(heading("Promo Terbaru"), slider("PROMO", slides, { banner_list: "Promo Terbaru Slider" }));
}

/** The application expects the notice, the main banners and the recently viewed products in the first three rows. */
export function buildHomePage(origin: string) {
  const getBrandPictureUrl = (id: number, form: string) => `${origin}/media/brand/${id}-${form}.png`;
  const createStyleColumn = (banner: string, category: CategoryOrCampaign, caption: string) =>
    column(image(getBannerUrl(origin, banner), linkToCategory(category), { caption }));
  const createNewsSlide = (article: string, caption: string) => ({
    media: `${origin}/media/blog/${article}.png`,
    caption,
    ...createCustomLink("blog", "Blog"),
  });
  const notice = '<p><span style="color:#ffffff">Gratis ongkir dengan kode <strong>ONGKIRGRATIS</strong></span></p>';
  return root(
    root(coloredRow("rgb(0, 0, 0)", htmlText(notice))),
    row(
      slider(
        "MAIN",
        [
          { media: getBannerUrl(origin, "akhir-tahun"), ...linkToCategory(sale) },
          { media: getBannerUrl(origin, "linen"), ...linkToCategory(women) },
          {
            media: getBannerUrl(origin, "batik"),
            ...linkToCategory(getCategoryByPath("Wanita", "Pakaian", "Batik & Kebaya")),
          },
          { media: getBannerUrl(origin, "rumah"), ...linkToCategory(home) },
        ],
        { infinite_loop: true, max_height: 640 },
      ),
    ),
    row(heading("Pencarian Terakhir&nbsp;")),
    row(
      image(getBannerUrl(origin, "poin"), createCustomLink("customer/account/login", "Kelvanti Rewards"), {
        layout: "Reward",
      }),
    ),
    row(
      heading("Terlaris Minggu Ini&nbsp;"),
      createSeeAllButton(women),
      productCarousel(findBestSellers(isInAnyCategory(women.id, men.id))),
    ),
    row(
      slider(
        "CATEGORY",
        popularCategories.map((category) => ({
          media: `${origin}/media/menu/${category.id}.png`,
          caption: category.name,
          ...linkToCategory(category),
        })),
        { banner_list: "Kategori Populer Slider" },
      ),
    ),
    buildFlashSaleRow(origin, "flash"),
    switchedOffRow,
    row(
      columnGroup(
        createStyleColumn("gaya-wanita", women, "Linen ringan dan batik untuk hari yang panjang"),
        createStyleColumn("gaya-pria", men, "Denim dan katun yang siap dipakai ke mana saja"),
      ),
    ),
    row(
      columnGroup(
        createStyleColumn("gaya-anak", children, "Nyaman dipakai bermain, mudah dicuci"),
        createStyleColumn("gaya-rumah", home, "Warna hangat untuk sudut favorit di rumah"),
      ),
    ),
    row(
      heading("Produk Terbaru"),
      button("Baru &amp; Segar", createCustomLink(`cat=${rootCategoryId}&am_is_new=1`, newest.name)),
      productCarousel(findBestSellers(isNew)),
    ),
    row(image(getBannerUrl(origin, "gajian"), linkToCategory(sale), { layout: "PromoBanner" })),
    buildPromotionRow(origin),
    row(
      heading("Brand Pilihan"),
      slider(
        "BRAND",
        brands
          .slice(0, 14)
          .map(({ id, label }) => ({ media: getBrandPictureUrl(id, "mark"), ...linkToBrand(id, label) })),
        { banner_list: "Brand Popular Slider", infinite_loop: true },
      ),
    ),
    row(
      slider(
        "BRAND_STORY",
        featuredBrands.map(({ id, label }) => ({
          media: getBrandPictureUrl(id, "tall"),
          caption: label,
          ...linkToBrand(id, label),
        })),
        { banner_list: "Promo Brand Slider" },
      ),
    ),
    row(image(getBannerUrl(origin, "promo-atas"), linkToContentPage(yearEndPageId, "Diskon 20% akhir tahun"))),
    row(
      heading("Diskon Terbesar"),
      createSeeAllButton(sale),
      productCarousel(findBestSellers((product) => getDiscountPercent(product) >= 40)),
    ),
    row(
      heading("Voucher Untukmu"),
      slider(
        "COUPON",
        publicVouchers.map(({ code, title }) => ({
          media: getBannerUrl(origin, `voucher-${code.toLowerCase()}`),
          ...linkToCategory(sale, title),
        })),
        { banner_list: "Coupon Slider" },
      ),
    ),
    row(
      heading("Rumah &amp; Keluarga"),
      createSeeAllButton(home),
      productCarousel(findBestSellers(isInAnyCategory(home.id, children.id))),
    ),
    row(
      heading("Cantik Setiap Hari"),
      createSeeAllButton(beauty),
      productCarousel(findBestSellers(isInAnyCategory(beauty.id))),
    ),
    row(
      heading("Berita Terkini"),
      slider(
        "NEWS",
        [
          createNewsSlide("kado-akhir-tahun", "Kado akhir tahun yang pasti terpakai"),
          createNewsSlide("batik-ke-kantor", "Memakai batik ke kantor"),
          createNewsSlide("rumah-teduh", "Rumah teduh dimulai dari cahaya"),
        ],
        { banner_list: "Berita Terkini Slider" },
      ),
    ),
    row(heading("Rekomendasi Untukmu"), recommendation("home")),
  );
}

/** The application opens this page for the link "landing-akhir-tahun". */
export const yearEndPageId = "mobile-akhir-tahun-page";

export function buildYearEndPage(origin: string) {
  return root(
    row(
      slider(
        "LANDING",
        [
          { media: getBannerUrl(origin, "promo-atas"), ...linkToCategory(sale) },
          { media: getBannerUrl(origin, "clearance"), ...linkToCategory(sale) },
        ],
        {
          banner_list: "Landing Category Slider",
        },
      ),
    ),
    row(
      heading("Diskon 50%"),
      createSeeAllButton(sale),
      productCarousel(findBestSellers((product) => getDiscountPercent(product) >= 50)),
    ),
    row(heading("Wanita"), productCarousel(findBestSellers(isInAllCategories(women.id, sale.id)))),
    row(htmlText(fullScreenPanel)),
    row(heading("Pria"), productCarousel(findBestSellers(isInAllCategories(men.id, sale.id)))),
  );
}
