import { virtualAccountBanks } from "../../app/domain/payment/virtualAccountBanks.ts";
import { column, columnGroup, heading, html, type PageNode, root, row } from "./pageNodes.ts";

const textBlock = (...paragraphs: string[]) =>
  root(row(html(paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join(""))));

const stepsBlock = (...steps: string[]) =>
  root(row(html(`<ol>${steps.map((step) => `<li>${step}</li>`).join("")}</ol>`)));

const chaptersBlock = (introduction: string, ...chapters: [title: string, text: string][]) =>
  root(
    row(html(`<p>${introduction}</p>`)),
    ...chapters.map(([title, text]) => row(heading(title), html(`<p>${text}</p>`))),
  );

const virtualAccountGuide = (bank: string) =>
  stepsBlock(
    `Buka aplikasi atau ATM ${bank}.`,
    "Pilih <b>Transfer</b>, lalu <b>Virtual Account</b>.",
    "Masukkan nomor <b>%payment_account%</b>.",
    "Periksa nama Kelvanti dan jumlahnya, lalu bayar.",
  );

const picture = (media: string): PageNode => ({ type: "image", image: { media }, children: [] });

/** `CardBenefitScreen` shows only the HTML of the first row, `BenefitDetailScreen` only the rows below it. */
function benefitsBlock(origin: string, card: string, benefits: [title: string, text: string, image: string][]) {
  const paragraphs = benefits.map(([title, text]) => `<p><b>${title}</b><br>${text}</p>`).join("");
  const sectionStyle = "font: 14px/1.6 Poppins, sans-serif; margin-bottom: 32px";
  const section = `<section style="${sectionStyle}"><h3 style="font-size: 18px">${card}</h3>${paragraphs}</section>`;
  const benefitRows = benefits.map(([title, text, image]) =>
    row(
      columnGroup(
        column(picture(`${origin}/media/benefit/${image}.png?width=200`)),
        column(heading(title), heading(text)),
      ),
    ),
  );
  return root(row(html(`<link rel="stylesheet" href="${origin}/css2">${section}`)), ...benefitRows);
}

export const infoBlocks: Record<string, (origin: string) => PageNode> = {
  mobile_app_shipping_information: () =>
    textBlock(
      "2 - 3 hari (Jabodetabek)<br>3 - 6 hari (Jawa, Bali &amp; Nusa Tenggara)<br>3 - 7 hari (Sumatera, Kalimantan &amp; Sulawesi)<br>5 - 11 hari (Maluku &amp; Papua)",
    ),
  kredivo_discount: () => textBlock("Bayar 30 hari tanpa bunga, atau cicil sampai 12 bulan."),
  kredivo_payment_desc_mobile: () => textBlock("Pilih jangka waktu, lalu lanjutkan di halaman Kredivo."),
  atome_payment_desc_mobile: () => textBlock("Bagi menjadi 3 pembayaran tanpa bunga."),
  ...Object.fromEntries(
    virtualAccountBanks.map(({ name, guideBlockId }) => [guideBlockId, () => virtualAccountGuide(name)]),
  ),
  payment_guide_bank_transfer_mandiri_mobile: () =>
    stepsBlock(
      "Pilih <b>Bayar</b>, lalu <b>Multipayment</b>.",
      "Masukkan kode perusahaan <b>%company_code%</b>.",
      "Masukkan nomor <b>%payment_account%</b>, lalu bayar.",
    ),
  payment_guide_bank_transfer_lainnya_mobile: () =>
    stepsBlock(
      "Transfer ke salah satu rekening Kelvanti.",
      "Tulis nomor pesanan Order ID pada berita transfer.",
      "Konfirmasi pembayaran dari halaman pesanan.",
    ),
  payment_guide_bank_transfer_convenience_store_mobile: () =>
    stepsBlock(
      "Datang ke gerai Indomaret terdekat.",
      "Sebutkan kode pembayaran <b>%payment_account%</b>.",
      "Simpan struk sebagai bukti.",
    ),
  payment_guide_nobu_mobile: () =>
    stepsBlock(
      "Buka aplikasi bank atau dompet digital.",
      "Pindai kode QRIS pesananmu.",
      "Periksa jumlahnya, lalu bayar.",
    ),
  payment_guide_cod_mobile: () => stepsBlock("Siapkan uang pas.", "Bayar kepada kurir saat pesanan tiba."),
  payment_guide_ovo_mobile: () => stepsBlock("Buka aplikasi OVO.", "Setujui pembayaran dengan PIN."),

  term_and_condition_point_exchange: () =>
    root(
      row(
        column(
          column(
            html(
              "<p>1.000 poin dapat ditukar dengan voucher belanja Rp 10.000. Voucher berlaku 30 hari dan tidak dapat diuangkan.</p>",
            ),
          ),
        ),
      ),
    ),
  terms_conditions_mobile: () =>
    chaptersBlock(
      "Dengan berbelanja di Kelvanti, kamu menyetujui ketentuan berikut.",
      ["Akun", "Jaga kerahasiaan password dan kode OTP. Kelvanti tidak pernah memintanya."],
      ["Harga", "Harga sudah termasuk PPN dan dapat berubah sewaktu-waktu sebelum pesanan dibuat."],
      ["Pengiriman", "Pesanan dikirim setelah pembayaran diterima. Waktu tiba adalah perkiraan."],
      ["Pengembalian", "Barang dapat dikembalikan dalam 14 hari selama belum dipakai dan labelnya masih ada."],
    ),
  privacy_policy_page_mobile: () =>
    textBlock(
      "<b>Data yang kami simpan.</b> Nama, alamat dan riwayat belanja, agar pesananmu sampai.",
      "<b>Yang tidak kami lakukan.</b> Data kamu tidak dijual kepada pihak lain.",
      "<b>Hakmu.</b> Kamu dapat meminta data dihapus kapan saja dari halaman akun.",
    ),
  mobile_app_red_card_benefit_block: (origin) =>
    benefitsBlock(origin, "Kartu Red", [
      ["Poin setiap belanja", "1 poin untuk setiap Rp 10.000", "points"],
      ["Diskon ulang tahun", "Voucher 10% di bulan lahirmu", "birthday"],
    ]),
  mobile_app_diamond_card_benefit_block: (origin) =>
    benefitsBlock(origin, "Kartu Diamond", [
      ["Poin ganda", "2 poin untuk setiap Rp 10.000", "points"],
      ["Gratis ongkir", "Tanpa minimum belanja", "shipping"],
      ["Belanja lebih awal", "Sehari sebelum diskon dimulai", "shopping"],
    ]),
  // This block contains the id of the recommendations that the application shows in an empty cart.
  "klevu-products-for-cartpage-mobile": () => textBlock("rec-1"),
};
