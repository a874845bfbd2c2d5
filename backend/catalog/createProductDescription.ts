import { escapeHtml } from "../../app/domain/escapeHtml.ts";
import { dressCarePanel, dressMeasurementTable } from "../content/editorTexts.ts";
import type { Product } from "./products.ts";

type DescriptionTexts = {
  /** Replaces the label "Bahan" (material) if `material` contains something else, such as the scent of a candle. */
  materialLabel?: string;
  features: [string, string];
  care: string;
};

const clothes: DescriptionTexts = {
  features: ["Jahitan rapi dan kuat", "Nyaman dipakai setiap hari"],
  care: "Ikuti petunjuk perawatan di labelnya.",
};
const shoes: DescriptionTexts = {
  features: ["Sol yang tidak licin", "Empuk di telapak kaki"],
  care: "Lap dengan kain lembap dan simpan di tempat kering.",
};
const bags: DescriptionTexts = {
  features: ["Jahitan rapi dan kuat", "Bersaku di bagian dalam"],
  care: "Lap dengan kain lembap dan simpan di tempat kering.",
};
const dishes: DescriptionTexts = {
  features: ["Permukaan halus, mudah dibersihkan", "Cocok untuk sajian panas dan dingin"],
  care: "Cuci dengan spons lembut.",
};
const skinCare: DescriptionTexts = {
  materialLabel: "Kandungan",
  features: ["Cepat meresap", "Ringan di kulit"],
  care: "Simpan di tempat sejuk. Hentikan pemakaian bila kulit teriritasi.",
};

const textsByDrawing: Record<string, DescriptionTexts> = {
  top: clothes,
  dress: clothes,
  trousers: clothes,
  skirt: clothes,
  jacket: clothes,
  scarf: clothes,
  heel: shoes,
  flat: shoes,
  sneaker: shoes,
  sandal: shoes,
  loafer: shoes,
  handbag: bags,
  tote: bags,
  backpack: bags,
  watch: {
    materialLabel: "Seri",
    features: ["Kaca yang tahan gores", "Angka mudah dibaca"],
    care: "Lap dengan kain kering dan jauhkan dari magnet.",
  },
  necklace: {
    features: ["Pengait yang kuat", "Ringan di leher"],
    care: "Simpan terpisah dan jauhkan dari parfum.",
  },
  teddy: {
    materialLabel: "Tokoh",
    features: ["Bulu lembut, enak dipeluk", "Jahitan rapi dan kuat"],
    care: "Cuci dengan tangan dan jemur di tempat teduh.",
  },
  blocks: {
    materialLabel: "Bentuk",
    features: ["Kayu halus tanpa sudut tajam", "Mengajak anak menyusun dan bercerita"],
    care: "Lap dengan kain kering.",
  },
  vase: {
    features: ["Berdiri kokoh", "Cocok untuk meja dan rak"],
    care: "Lap dengan kain lembut.",
  },
  lamp: {
    features: ["Cahaya hangat yang tidak silau", "Sakelar mudah dijangkau"],
    care: "Lap dengan kain kering saat lampu padam.",
  },
  cushion: {
    features: ["Ritsleting tersembunyi", "Lembut di kulit"],
    care: "Cuci dengan air dingin dan jemur di tempat teduh.",
  },
  candle: {
    materialLabel: "Aroma",
    features: ["Wanginya lembut memenuhi ruangan", "Menyala rata sampai habis"],
    care: "Jangan tinggalkan lilin yang menyala.",
  },
  mug: dishes,
  plates: dishes,
  pan: {
    features: ["Panasnya merata", "Gagang yang mantap digenggam"],
    care: "Cuci dengan spons lembut setelah dingin.",
  },
  towel: {
    features: ["Cepat menyerap air", "Lembut di kulit"],
    care: "Cuci sebelum dipakai pertama kali.",
  },
  bedding: {
    features: ["Sejuk dan lembut di kulit", "Pas di kasur berkat karet di tepinya"],
    care: "Cuci dengan air dingin dan jemur di tempat teduh.",
  },
  lipstick: {
    materialLabel: "Hasil akhir",
    features: ["Warna keluar dalam sekali oles", "Ringan di bibir"],
    care: "Tutup rapat dan simpan di tempat sejuk.",
  },
  compact: {
    materialLabel: "Jenis",
    features: ["Mudah diratakan", "Ringan di kulit"],
    care: "Tutup rapat dan simpan di tempat kering.",
  },
  serum: skinCare,
  jar: skinCare,
  perfume: {
    materialLabel: "Aroma",
    features: ["Wanginya bertahan berjam-jam", "Botol mungil untuk di tas"],
    care: "Simpan di tempat sejuk, jauh dari api.",
  },
};

/** For batik clothes, `material` contains a pattern, and for jeans a type of denim, so the label must differ. */
function getClothesMaterialLabel(name: string) {
  if (name.includes("Batik")) return "Motif";
  return /^(Jeans|Jaket Denim)/.test(name) ? "Denim" : "Bahan";
}

/** Uses the format of the page builder, which escapes HTML code, and contains two versions of each picture. */
export function createProductDescription({ name, brand, material, look }: Product) {
  const texts = textsByDrawing[look.drawing];
  if (!texts) throw new Error(`There is no description for the drawing "${look.drawing}".`);
  const { materialLabel = getClothesMaterialLabel(name), features, care } = texts;
  const lines = [`${materialLabel}: ${material}`, ...features];
  const html = [
    `<p><strong>${name}</strong> dari ${brand.label}.</p>`,
    `<ul>${lines.map((line) => `<li>${line}</li>`).join("")}</ul>`,
    `<p>${care} Warna dapat sedikit berbeda dari layar.</p>`,
  ].join("");
  const picture = `src="{{media url=brand/${brand.id}-banner.png}}" alt=""`;
  return [
    `<div data-content-type="html" data-appearance="default" data-element="main">${escapeHtml(html)}</div>`,
    '<figure data-content-type="image" data-appearance="full-width" data-element="main">',
    `<img class="pagebuilder-mobile-hidden" ${picture}><img class="pagebuilder-mobile-only" ${picture}></figure>`,
    look.drawing === "dress" ? dressCarePanel + dressMeasurementTable : "",
  ].join("");
}
