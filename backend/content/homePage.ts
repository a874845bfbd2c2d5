// The first page: what sells, what is new, what is reduced.

import { vouchers } from "../cart/vouchers.ts";
import { brands } from "../catalog/brands.ts";
import { campaigns, categoryNamed } from "../catalog/categories.ts";
import { discountOf, isNew, isSoldOut, type Product, products } from "../catalog/products.ts";
import { flashTimes } from "./flashSale.ts";
import {
  button,
  colored,
  columns,
  countdown,
  embedded,
  heading,
  html,
  image,
  type PageNode,
  recommendation,
  root,
  row,
  slider,
  slides,
  strip,
  toBrand,
  toCategory,
  toContent,
  toPage,
} from "./pageNodes.ts";

/** What sells best, at most three of a kind. */
function best(wanted: (product: Product) => boolean, count = 12) {
  const perKind = new Map<string, number>();
  return products
    .filter((product) => wanted(product) && !isSoldOut(product))
    .sort((one, other) => other.sold - one.sold)
    .filter(({ look }) => {
      const seen = perKind.get(look.drawing) ?? 0;
      perKind.set(look.drawing, seen + 1);
      return seen < 3;
    })
    .slice(0, count);
}

const within =
  (...ids: number[]) =>
  (product: Product) =>
    ids.some((id) => product.categories.includes(id));

const women = categoryNamed("Wanita");
const men = categoryNamed("Pria");
const children = categoryNamed("Anak");
const home = categoryNamed("Rumah");
const beauty = categoryNamed("Kecantikan");
const { sale, newest, flashSale } = campaigns;

type Category = { id: number; name: string };

const to = ({ id, name }: Category) => toCategory(id, name);
const seeAll = (category: Category) => button("Lihat Semua", to(category));

const popular = [
  categoryNamed("Wanita", "Pakaian", "Dress"),
  categoryNamed("Wanita", "Sepatu Wanita", "Sepatu Santai"),
  categoryNamed("Pria", "Pakaian Pria", "Atasan Pria"),
  categoryNamed("Wanita", "Tas & Aksesori", "Tas Wanita"),
  categoryNamed("Rumah", "Ruang Keluarga", "Dekorasi"),
  categoryNamed("Kecantikan", "Perawatan & Riasan", "Perawatan Kulit"),
];

const tallBrands = brands.filter(({ label }) =>
  ["Arumdalu", "Sagara", "Rimba Kulit", "Gayatri", "Waktu Baik"].includes(label),
);

/** The sale that runs, with its clock. */
export function flashRow(banner: (name: string) => string) {
  const { start, end } = flashTimes();
  const tiles = [women, men, home, beauty].map(({ id }) => ({ media: banner(`flash-${id}`), ...to(flashSale) }));
  return row(
    embedded(countdown("Flash Sale", start, end)),
    slider(slides("FLASH", [{ media: banner("flash"), ...to(flashSale) }, ...tiles]), {
      background_color: "#EB0029",
      show_arrows: true,
    }),
    button("Lihat Semua", to(flashSale), "secondary"),
  );
}

function promotions(banner: (name: string) => string): PageNode[] {
  const cards: [media: string, tab: string, caption: string, target: Category][] = [
    ["promo-bank", "Bank", "Cicilan 0% sampai 12 bulan", sale],
    ["promo-dompet", "Bank", "Cashback 20% dompet digital", sale],
    ["promo-toko", "Toko", "Ambil di toko, hemat ongkir", newest],
    ["promo-member", "Toko", "Poin ganda untuk member", newest],
  ];
  return slides(
    "PROMO",
    cards.map(([media, tab, caption, target]) => ({ media: banner(media), tab, caption, ...to(target) })),
  );
}

/** The application gives the first three places a meaning of their own: notice, main banners, last viewed. */
export function homePage(origin: string) {
  const banner = (name: string) => `${origin}/media/banner/${name}.png`;
  const brandPicture = (id: number, form: string) => `${origin}/media/brand/${id}-${form}.png`;
  const notice = '<p><span style="color:#ffffff">Gratis ongkir dengan kode <strong>ONGKIRGRATIS</strong></span></p>';
  return root(
    root(colored("rgb(0, 0, 0)", html(notice))),
    row(
      slider(
        slides("MAIN", [
          { media: banner("akhir-tahun"), ...to(sale) },
          { media: banner("linen"), ...to(women) },
          { media: banner("batik"), ...to(categoryNamed("Wanita", "Pakaian", "Batik & Kebaya")) },
          { media: banner("rumah"), ...to(home) },
        ]),
        { infinite_loop: true, max_height: 640 },
      ),
    ),
    row(heading("Pencarian Terakhir")),
    row(image(banner("poin"), toPage("customer/account/login", "Kelvanti Rewards"), { layout: "Reward" })),
    row(heading("Terlaris Minggu Ini"), seeAll(women), strip(best(within(women.id, men.id)))),
    row(
      slider(
        slides(
          "CATEGORY",
          popular.map((one) => ({ media: `${origin}/media/menu/${one.id}.png`, caption: one.name, ...to(one) })),
        ),
        { banner_list: "Kategori Populer Slider" },
      ),
    ),
    flashRow(banner),
    row(
      columns(
        image(banner("gaya-wanita"), to(women), { caption: "Linen ringan dan batik untuk hari yang panjang" }),
        image(banner("gaya-pria"), to(men), { caption: "Denim dan katun yang siap dipakai ke mana saja" }),
      ),
    ),
    row(
      columns(
        image(banner("gaya-anak"), to(children), { caption: "Nyaman dipakai bermain, mudah dicuci" }),
        image(banner("gaya-rumah"), to(home), { caption: "Warna hangat untuk sudut favorit di rumah" }),
      ),
    ),
    row(heading("Produk Terbaru"), button("Produk Baru", toPage("cat=2&am_is_new=1", newest.name)), strip(best(isNew))),
    row(image(banner("gajian"), to(sale), { layout: "PromoBanner" })),
    row(heading("Promo Terbaru"), slider(promotions(banner), { banner_list: "Promo Terbaru Slider" })),
    row(
      heading("Brand Pilihan"),
      slider(
        slides(
          "BRAND",
          brands.slice(0, 14).map(({ id, label }) => ({ media: brandPicture(id, "mark"), ...toBrand(id, label) })),
        ),
        { banner_list: "Brand Popular Slider", infinite_loop: true },
      ),
    ),
    row(
      slider(
        slides(
          "BRAND_STORY",
          tallBrands.map(({ id, label }) => ({
            media: brandPicture(id, "tall"),
            caption: label,
            ...toBrand(id, label),
          })),
        ),
        { banner_list: "Promo Brand Slider" },
      ),
    ),
    row(image(banner("promo-atas"), toContent(yearEnd, "Diskon 20% akhir tahun"))),
    row(heading("Diskon Terbesar"), seeAll(sale), strip(best((product) => discountOf(product) >= 40))),
    row(
      heading("Voucher Untukmu"),
      slider(
        slides(
          "COUPON",
          vouchers.map(({ code, title }) => ({
            media: banner(`voucher-${code.toLowerCase()}`),
            ...toCategory(sale.id, title),
          })),
        ),
        { banner_list: "Coupon Slider" },
      ),
    ),
    row(heading("Rumah &amp; Keluarga"), seeAll(home), strip(best(within(home.id, children.id)))),
    row(heading("Cantik Setiap Hari"), seeAll(beauty), strip(best(within(beauty.id)))),
    row(
      heading("Berita Terkini"),
      slider(
        slides("NEWS", [
          {
            media: `${origin}/media/blog/kado-akhir-tahun.png`,
            caption: "Kado akhir tahun yang pasti terpakai",
            ...toPage("blog", "Blog"),
          },
          {
            media: `${origin}/media/blog/batik-ke-kantor.png`,
            caption: "Memakai batik ke kantor",
            ...toPage("blog", "Blog"),
          },
          {
            media: `${origin}/media/blog/rumah-teduh.png`,
            caption: "Rumah teduh dimulai dari cahaya",
            ...toPage("blog", "Blog"),
          },
        ]),
        { banner_list: "Berita Terkini Slider" },
      ),
    ),
    row(heading("Rekomendasi Untukmu"), recommendation("home")),
  );
}

/** Links call it "landing-akhir-tahun". */
export const yearEnd = "mobile-akhir-tahun-page";

/** A page of its own that banners and links lead to. */
export function yearEndPage(origin: string) {
  const banner = (name: string) => `${origin}/media/banner/${name}.png`;
  return root(
    row(
      slider(
        slides("LANDING", [
          { media: banner("promo-atas"), ...to(sale) },
          { media: banner("clearance"), ...to(sale) },
        ]),
        {
          banner_list: "Landing Category Slider",
        },
      ),
    ),
    row(heading("Diskon 50%"), seeAll(sale), strip(best((product) => discountOf(product) >= 50))),
    row(heading("Wanita"), strip(best((product) => within(women.id)(product) && within(sale.id)(product)))),
    row(heading("Pria"), strip(best((product) => within(men.id)(product) && within(sale.id)(product)))),
  );
}
