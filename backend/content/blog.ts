import type { Handlers } from "../handler.ts";
import { day, formatUtcTime } from "../time.ts";
import { htmlText, root, row } from "./pageNodes.ts";

type Article = { key: string; name: string; excerpt: string; paragraphs: string[]; video?: string };

const articles: Article[] = [
  {
    key: "kado-akhir-tahun",
    name: "Kado akhir tahun di bawah Rp 200.000",
    excerpt: "Kecil, hangat dan pasti terpakai. Lima ide dari kami.",
    paragraphs: [
      "Kado yang baik tidak perlu besar. Yang penting dipakai, dan setiap kali dipakai membuat penerimanya ingat kamu.",
      "Untuk Ibu: lilin aroma melati, atau hijab voal dengan warna kesukaannya. Untuk Ayah: kaus katun yang lembut. Untuk si kecil: boneka beruang dengan syal rajut.",
      "Belum yakin? Mug keramik dua warna cocok untuk siapa saja yang menyukai pagi hari.",
    ],
    video: "kado-2026",
  },
  {
    key: "batik-ke-kantor",
    name: "Memakai batik ke kantor tanpa terlihat kaku",
    excerpt: "Padukan motif lama dengan potongan baru.",
    paragraphs: [
      "Batik tidak harus menunggu hari Jumat. Pilih satu potong bermotif, biarkan yang lain polos.",
      "Blus kawung dengan kulot krem terasa ringan untuk rapat pagi. Kemeja parang lengan pendek cukup dipasangkan dengan chino.",
      "Cuci dengan air dingin dan jemur di tempat teduh, agar warnanya tetap dalam.",
    ],
  },
  {
    key: "merawat-linen",
    name: "Lima cara merawat linen agar makin lembut",
    excerpt: "Linen makin nyaman setiap kali dicuci, asal tahu caranya.",
    paragraphs: [
      "Linen menyukai air. Cuci dengan suhu 30 derajat dan sedikit sabun, lalu keluarkan selagi masih lembap.",
      "Gantung tanpa diperas. Kerutnya adalah bagian dari pesonanya, tetapi setrika uap selalu boleh.",
      "Simpan terlipat, bukan tergantung, supaya bahunya tidak melar.",
    ],
  },
  {
    key: "rumah-teduh",
    name: "Rumah yang teduh dimulai dari cahaya",
    excerpt: "Lampu hangat, warna tanah dan satu vas bunga.",
    paragraphs: [
      "Matikan lampu langit-langit setelah magrib. Dua lampu meja dengan cahaya hangat sudah cukup untuk satu ruang.",
      "Tambahkan satu warna tanah: terakota, krem atau hijau zaitun. Sarung bantal adalah cara termurah untuk mencobanya.",
      "Terakhir, satu vas dengan ranting dari halaman. Tidak perlu penuh.",
    ],
  },
  {
    key: "lemari-kapsul",
    name: "Lemari kapsul: 12 potong untuk sebulan",
    excerpt: "Sedikit pilihan, banyak gaya.",
    paragraphs: [
      "Mulailah dari tiga atasan, dua bawahan dan satu luaran yang semuanya saling cocok.",
      "Pilih dua warna dasar dan satu warna kesukaan. Sisanya akan mengikuti.",
      "Setelah sebulan, keluarkan yang tidak pernah dipakai. Lemari yang lega membuat pagi lebih ringan.",
    ],
  },
];

/** The page builder's form of a video. The style belongs to the web site, and keeps the height of the video. */
const renderVideo = (id: string) => `<div data-content-type="video" data-appearance="default" data-element="main">
<div class="pagebuilder-video-container" style="position:relative;padding-top:56.25%;overflow:hidden">
<iframe frameborder="0" allowfullscreen="" src="https://www.youtube.com/embed/${id}" data-element="video"
style="position:absolute;top:0;left:0;width:100%;height:100%"></iframe></div></div>`;

const renderText = ({ paragraphs, video }: Article) =>
  paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join("") + (video ? renderVideo(video) : "");

export const blogHandlers = {
  GetBlogs: () =>
    articles.map((article, index) => ({
      id: index + 1,
      name: article.name,
      created_at: formatUtcTime(Date.now() - (index * 6 + 1) * day),
      short_content: `<p>${article.excerpt}</p>`,
      featured_image: `media/blog/${article.key}.png`,
      url_key: ["blog", `blog/${article.key}.html`],
      content: root(row(htmlText(renderText(article)))),
    })),
} satisfies Handlers;

/** Don't change the class names and ids: the application uses them to find and remove the web site's navigation. */
export function renderArticlePage(file: string): string | undefined {
  const article = articles.find(({ key }) => `${key}.html` === file);
  if (!article) return undefined;
  return `<!doctype html>
<html lang="id"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${article.name}</title><link rel="stylesheet" href="/css2">
<style>body{font:16px/1.6 Poppins,system-ui;margin:0;color:#222}article{padding:0 20px 40px}img{width:100%;border-radius:16px}</style>
</head><body>
<div class="header-title__mobile">Kelvanti</div><div class="page-header">Menu</div><div class="breadcrumbs">Beranda / Blog</div>
<article><div class="page-title-wrapper"><h2>${article.name}</h2></div>
<img alt="" src="/media/blog/${article.key}.png">${renderText(article)}</article>
<div class="product-social-share"><a id="a2a_copy_link_custom">Salin tautan</a></div>
<div class="post-nextprev-hld">Artikel lain</div><div class="bar-bottom-mb">Unduh aplikasi</div>
</body></html>`;
}
