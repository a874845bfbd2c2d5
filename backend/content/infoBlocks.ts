import { virtualAccountBanks } from "../../app/domain/payment/virtualAccountBanks.ts";
import { column, columnGroup, heading, htmlText, type PageNode, root, row } from "./pageNodes.ts";

const createTextBlock = (...paragraphs: string[]) =>
  root(row(htmlText(paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join(""))));

const createStepsBlock = (...steps: string[]) =>
  root(row(htmlText(`<ol>${steps.map((step) => `<li>${step}</li>`).join("")}</ol>`)));

const createChaptersBlock = (introduction: string, ...chapters: [title: string, text: string][]) =>
  root(
    row(htmlText(`<p>${introduction}</p>`)),
    ...chapters.map(([title, text]) => row(heading(title), htmlText(`<p>${text}</p>`))),
  );

const createVirtualAccountGuide = (bank: string) =>
  createStepsBlock(
    `Buka aplikasi atau ATM ${bank}.`,
    "Pilih <b>Transfer</b>, lalu <b>Virtual Account</b>.",
    "Masukkan nomor <b>%payment_account%</b>.",
    "Periksa nama Kelvanti dan jumlahnya, lalu bayar.",
  );

const imageWithoutLink = (media: string): PageNode => ({ type: "image", image: { media }, children: [] });

/** The page builder hides a part by a style that only applies below the element "html-body". */
const endedOffer =
  "<style>#html-body [data-pb-style=FG34HIJ]{display:none}</style><p data-pb-style=FG34HIJ>Promo ini sudah berakhir</p>";

/** `CardBenefitScreen` shows only the HTML of the first row, and `BenefitDetailScreen` only the rows below it. */
function createBenefitsBlock(origin: string, card: string, benefits: [title: string, text: string, image: string][]) {
  const paragraphs = benefits.map(([title, text]) => `<p><b>${title}</b><br>${text}</p>`).join("");
  const sectionStyle = "font: 14px/1.6 Poppins, sans-serif; margin-bottom: 32px";
  const section = `<section style="${sectionStyle}"><h3 style="font-size: 18px">${card}</h3>${paragraphs}${endedOffer}</section>`;
  const benefitRows = benefits.map(([title, text, image]) =>
    row(
      columnGroup(
        column(imageWithoutLink(`${origin}/media/benefit/${image}.png?width=200`)),
        column(heading(title), heading(text)),
      ),
    ),
  );
  return root(row(htmlText(`<link rel="stylesheet" href="${origin}/css2">${section}`)), ...benefitRows);
}

/** Longer than a phone's screen, so members must scroll before they can agree. */
const pointExchangeTerms = [
  "1.000 poin dapat ditukar dengan voucher belanja Rp 10.000. Voucher berlaku 30 hari dan tidak dapat diuangkan.",
  "Poin hanya dapat ditukar oleh pemilik akun. Poin tidak dapat dipindahkan ke akun lain, juga tidak kepada anggota keluarga.",
  "Voucher dikirim ke akun segera setelah penukaran. Simpan kodenya, karena setiap kode hanya dapat dipakai satu kali.",
  "Voucher berlaku di semua gerai Kelvanti dan di aplikasi, kecuali untuk produk konsinyasi, kartu hadiah dan ongkos kirim.",
  "Satu pesanan hanya dapat memakai satu voucher penukaran poin. Voucher ini dapat digabung dengan promo bank dan dompet digital.",
  "Jika nilai pesanan lebih kecil daripada nilai voucher, selisihnya tidak dikembalikan dalam bentuk uang, poin atau voucher baru.",
  "Jika pesanan dibatalkan sebelum dikirim, voucher kembali ke akun selama masa berlakunya belum habis.",
  "Barang yang dibeli dengan voucher dapat dikembalikan dalam 14 hari. Nilai voucher dikembalikan sebagai voucher baru.",
  "Poin dari pesanan yang dikembalikan akan dikurangi. Jika poin sudah ditukar, saldo poin dapat menjadi negatif.",
  "Poin berlaku sampai akhir tahun berikutnya. Poin yang tidak ditukar sampai tanggal itu hangus tanpa pemberitahuan.",
  "Kelvanti dapat menolak penukaran jika poin diperoleh dengan cara yang melanggar ketentuan, misalnya dari pesanan palsu.",
  "Nilai tukar poin dapat berubah. Perubahan diumumkan di aplikasi paling lambat 30 hari sebelum berlaku.",
  "Dengan menukar poin, anggota menyetujui ketentuan ini serta syarat umum keanggotaan Kelvanti.",
];

export const infoBlocks: Record<string, (origin: string) => PageNode> = {
  mobile_app_shipping_information: () =>
    createTextBlock(
      "2&nbsp;-&nbsp;3 hari (Jabodetabek)&nbsp;",
      "3 - 6 hari (Jawa, Bali &amp; Nusa Tenggara)<br>3 - 7 hari (Sumatera, Kalimantan &amp; Sulawesi)",
      "5 &ndash; 11 hari (Maluku &amp; Papua)",
    ),
  kredivo_discount: () => createTextBlock("Bayar 30 hari tanpa bunga, atau cicil sampai 12 bulan."),
  kredivo_payment_desc_mobile: () => createTextBlock("Pilih jangka waktu, lalu lanjutkan di halaman Kredivo."),
  atome_payment_desc_mobile: () => createTextBlock("Bagi menjadi 3 pembayaran tanpa bunga."),
  ...Object.fromEntries(
    virtualAccountBanks.map(({ name, guideBlockId }) => [guideBlockId, () => createVirtualAccountGuide(name)]),
  ),
  // Replaces the general guide above, because payments to Mandiri also need a company code.
  payment_guide_bank_transfer_mandiri_mobile: () =>
    createStepsBlock(
      "Pilih <b>Bayar</b>, lalu <b>Multipayment</b>.",
      "Masukkan kode perusahaan <b>%company_code%</b>.",
      "Masukkan nomor <b>%payment_account%</b>, lalu bayar.",
    ),
  payment_guide_bank_transfer_lainnya_mobile: () =>
    createStepsBlock(
      "Transfer ke salah satu rekening Kelvanti.",
      "Tulis nomor pesanan Order ID pada berita transfer.",
      "Konfirmasi pembayaran dari halaman pesanan.",
    ),
  payment_guide_bank_transfer_convenience_store_mobile: () =>
    createStepsBlock(
      "Datang ke gerai Indomaret terdekat.",
      "Sebutkan kode pembayaran <b>%payment_account%</b>.",
      "Simpan struk sebagai bukti.",
    ),
  payment_guide_nobu_mobile: () =>
    createStepsBlock(
      "Buka aplikasi bank atau dompet digital.",
      "Pindai kode QRIS pesananmu.",
      "Periksa jumlahnya, lalu bayar.",
    ),
  payment_guide_cod_mobile: () => createStepsBlock("Siapkan uang pas.", "Bayar kepada kurir saat pesanan tiba."),
  payment_guide_ovo_mobile: () => createStepsBlock("Buka aplikasi OVO.", "Setujui pembayaran dengan PIN."),

  term_and_condition_point_exchange: () =>
    root(row(column(column(htmlText(pointExchangeTerms.map((term) => `<p>${term}</p>`).join("")))))),
  terms_conditions_mobile: () =>
    createChaptersBlock(
      "Dengan berbelanja di Kelvanti, kamu menyetujui ketentuan berikut.",
      ["Akun", "Jaga kerahasiaan password dan kode OTP. Kelvanti tidak pernah memintanya."],
      ["Harga", "Harga sudah termasuk PPN dan dapat berubah sewaktu-waktu sebelum pesanan dibuat."],
      ["Pembayaran &amp; Pengiriman", "Pesanan dikirim setelah pembayaran diterima. Waktu tiba adalah perkiraan."],
      ["Pengembalian", "Barang dapat dikembalikan dalam 14 hari selama belum dipakai dan labelnya masih ada."],
    ),
  privacy_policy_page_mobile: () =>
    createTextBlock(
      "<b>Data yang kami simpan.</b> Nama, alamat dan riwayat belanja, agar pesananmu sampai.",
      "<b>Yang tidak kami lakukan.</b> Data kamu tidak dijual kepada pihak lain.",
      "<b>Hakmu.</b> Kamu dapat meminta data dihapus kapan saja dari halaman akun.",
    ),
  mobile_app_red_card_benefit_block: (origin) =>
    createBenefitsBlock(origin, "Kartu Red", [
      ["Poin setiap belanja", "1 poin untuk setiap Rp 10.000", "points"],
      ["Diskon &amp; hadiah ulang tahun", "Voucher 10% di bulan lahirmu", "birthday"],
    ]),
  mobile_app_diamond_card_benefit_block: (origin) =>
    createBenefitsBlock(origin, "Kartu Diamond", [
      ["Poin ganda", "2 poin untuk setiap Rp 10.000", "points"],
      ["Gratis ongkir", "Tanpa minimum belanja", "shipping"],
      ["Belanja lebih awal", "Sehari sebelum diskon dimulai", "shopping"],
    ]),
  // This block contains the id of the recommendations that the application shows in an empty cart.
  "klevu-products-for-cartpage-mobile": () => createTextBlock("rec-1"),
};
