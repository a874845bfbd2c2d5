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
  recommendation,
  root,
  row,
  slider,
  slides,
  strip,
  toBrand,
  toCategory,
  toPage,
} from "./pageNodes.ts";

/** The best of a category, no two of a kind side by side. */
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

const inCategory = (id: number) => (product: Product) => product.categories.includes(id);

const women = categoryNamed("Wanita").id;
const men = categoryNamed("Pria").id;
const children = categoryNamed("Anak").id;
const home = categoryNamed("Rumah").id;
const beauty = categoryNamed("Kecantikan").id;
const { sale, newest, flashSale } = campaigns;

const popular = [
  categoryNamed("Wanita", "Pakaian", "Dress"),
  categoryNamed("Wanita", "Sepatu Wanita", "Sepatu Santai"),
  categoryNamed("Pria", "Pakaian Pria", "Atasan Pria"),
  categoryNamed("Wanita", "Tas & Aksesori", "Tas Wanita"),
  categoryNamed("Rumah", "Ruang Keluarga", "Dekorasi"),
  categoryNamed("Kecantikan", "Perawatan & Riasan", "Perawatan Kulit"),
];

export function homePage(origin: string) {
  const banner = (name: string) => `${origin}/media/banner/${name}.png`;
  const { start, end } = flashTimes();
  const all = (category: { id: number; name: string }) => button("Lihat Semua", toCategory(category.id, category.name));
  return root(
    root(
      colored(
        "rgb(0, 0, 0)",
        html(
          '<p><span style="color:#ffffff">Gratis ongkir tanpa minimum, pakai <strong>ONGKIRGRATIS</strong></span></p>',
        ),
      ),
    ),
    row(
      slider(
        slides("MAIN", [
          { media: banner("akhir-tahun"), ...toCategory(sale.id, sale.name) },
          { media: banner("linen"), ...toCategory(women, "Wanita") },
          { media: banner("batik"), ...toCategory(categoryNamed("Wanita", "Pakaian", "Batik & Kebaya").id, "Batik") },
          { media: banner("rumah"), ...toCategory(home, "Rumah") },
        ]),
        { infinite_loop: true, max_height: "300px" },
      ),
    ),
    row(heading("Pencarian Terakhir")),
    row(
      slider(
        slides(
          "CATEGORY",
          popular.map((category) => ({
            media: `${origin}/media/menu/${category.id}.png`,
            caption: category.name,
            ...toCategory(category.id, category.name),
          })),
        ),
        { banner_list: "Kategori Populer Slider" },
      ),
    ),
    row(
      embedded(countdown("Flash Sale", start, end)),
      slider(
        slides("FLASH", [
          { media: banner("flash"), ...toCategory(flashSale.id, flashSale.name) },
          ...[women, men, home, beauty].map((id) => ({
            media: banner(`flash-${id}`),
            ...toCategory(flashSale.id, flashSale.name),
          })),
        ]),
        { background_color: "#EB0029", show_arrows: true },
      ),
      button("Lihat Semua", toCategory(flashSale.id, flashSale.name), "secondary"),
    ),
    row(heading("Terlaris Minggu Ini"), strip(best(inCategory(women)), all({ id: women, name: "Wanita" }))),
    row(
      heading("Belanja Sesuai Gaya"),
      columns(
        image(banner("gaya-wanita"), toCategory(women, "Wanita"), { caption: "Wanita" }),
        image(banner("gaya-pria"), toCategory(men, "Pria"), { caption: "Pria" }),
      ),
      columns(
        image(banner("gaya-anak"), toCategory(children, "Anak"), { caption: "Anak" }),
        image(banner("gaya-rumah"), toCategory(home, "Rumah"), { caption: "Rumah" }),
      ),
    ),
    row(heading("Produk Terbaru"), strip(best(isNew), button("Produk Baru", toPage("cat=2&am_is_new=1", newest.name)))),
    row(image(banner("gajian"), toCategory(sale.id, sale.name), { layout: "PromoBanner" })),
    row(
      heading("Promo Terbaru"),
      slider(
        slides("PROMO", [
          {
            media: banner("promo-bank"),
            tab: "Bank",
            caption: "Cicilan 0% sampai 12 bulan",
            ...toCategory(sale.id, sale.name),
          },
          {
            media: banner("promo-dompet"),
            tab: "Bank",
            caption: "Cashback 20% dompet digital",
            ...toCategory(sale.id, sale.name),
          },
          {
            media: banner("promo-toko"),
            tab: "Toko",
            caption: "Ambil di toko, hemat ongkir",
            ...toCategory(newest.id, newest.name),
          },
          {
            media: banner("promo-member"),
            tab: "Toko",
            caption: "Poin ganda untuk member",
            ...toCategory(newest.id, newest.name),
          },
        ]),
        { banner_list: "Promo Terbaru Slider" },
      ),
    ),
    row(
      heading("Brand Pilihan"),
      slider(
        slides(
          "BRAND",
          brands
            .slice(0, 12)
            .map(({ id, label }) => ({ media: `${origin}/media/brand/${id}-mark.png`, ...toBrand(id, label) })),
        ),
        { banner_list: "Brand Popular Slider", infinite_loop: true },
      ),
    ),
    row(
      heading("Diskon Terbesar"),
      strip(
        best((product) => discountOf(product) >= 40),
        all(sale),
      ),
    ),
    row(
      heading("Untuk Rumah &amp; Keluarga"),
      strip(
        best((product) => inCategory(home)(product) || inCategory(children)(product)),
        all({ id: home, name: "Rumah" }),
      ),
    ),
    row(heading("Cantik Setiap Hari"), strip(best(inCategory(beauty)), all({ id: beauty, name: "Kecantikan" }))),
    row(recommendation("home")),
  );
}
