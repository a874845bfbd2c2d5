import type { Product } from "./products.ts";

type DescriptionTexts = {
  /** Replaces the label "Bahan" (material) if `material` contains something else, such as the scent of a candle. */
  materialLabel?: string;
  points: [string, string];
  care: string;
};

const clothes: DescriptionTexts = {
  points: ["Jahitan rapi dan kuat", "Nyaman dipakai setiap hari"],
  care: "Ikuti petunjuk perawatan di labelnya.",
};
const shoes: DescriptionTexts = {
  points: ["Sol yang tidak licin", "Empuk di telapak kaki"],
  care: "Lap dengan kain lembap dan simpan di tempat kering.",
};
const bags: DescriptionTexts = {
  points: ["Jahitan rapi dan kuat", "Bersaku di bagian dalam"],
  care: "Lap dengan kain lembap dan simpan di tempat kering.",
};
const dishes: DescriptionTexts = {
  points: ["Permukaan halus, mudah dibersihkan", "Cocok untuk sajian panas dan dingin"],
  care: "Cuci dengan spons lembut.",
};
const skinCare: DescriptionTexts = {
  materialLabel: "Kandungan",
  points: ["Cepat meresap", "Ringan di kulit"],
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
    points: ["Kaca yang tahan gores", "Angka mudah dibaca"],
    care: "Lap dengan kain kering dan jauhkan dari magnet.",
  },
  necklace: {
    points: ["Pengait yang kuat", "Ringan di leher"],
    care: "Simpan terpisah dan jauhkan dari parfum.",
  },
  teddy: {
    materialLabel: "Tokoh",
    points: ["Bulu lembut, enak dipeluk", "Jahitan rapi dan kuat"],
    care: "Cuci dengan tangan dan jemur di tempat teduh.",
  },
  blocks: {
    materialLabel: "Bentuk",
    points: ["Kayu halus tanpa sudut tajam", "Mengajak anak menyusun dan bercerita"],
    care: "Lap dengan kain kering.",
  },
  vase: {
    points: ["Berdiri kokoh", "Cocok untuk meja dan rak"],
    care: "Lap dengan kain lembut.",
  },
  lamp: {
    points: ["Cahaya hangat yang tidak silau", "Sakelar mudah dijangkau"],
    care: "Lap dengan kain kering saat lampu padam.",
  },
  cushion: {
    points: ["Ritsleting tersembunyi", "Lembut di kulit"],
    care: "Cuci dengan air dingin dan jemur di tempat teduh.",
  },
  candle: {
    materialLabel: "Aroma",
    points: ["Wanginya lembut memenuhi ruangan", "Menyala rata sampai habis"],
    care: "Jangan tinggalkan lilin yang menyala.",
  },
  mug: dishes,
  plates: dishes,
  pan: {
    points: ["Panasnya merata", "Gagang yang mantap digenggam"],
    care: "Cuci dengan spons lembut setelah dingin.",
  },
  towel: {
    points: ["Cepat menyerap air", "Lembut di kulit"],
    care: "Cuci sebelum dipakai pertama kali.",
  },
  bedding: {
    points: ["Sejuk dan lembut di kulit", "Pas di kasur berkat karet di tepinya"],
    care: "Cuci dengan air dingin dan jemur di tempat teduh.",
  },
  lipstick: {
    materialLabel: "Hasil akhir",
    points: ["Warna keluar dalam sekali oles", "Ringan di bibir"],
    care: "Tutup rapat dan simpan di tempat sejuk.",
  },
  compact: {
    materialLabel: "Jenis",
    points: ["Mudah diratakan", "Ringan di kulit"],
    care: "Tutup rapat dan simpan di tempat kering.",
  },
  serum: skinCare,
  jar: skinCare,
  perfume: {
    materialLabel: "Aroma",
    points: ["Wanginya bertahan berjam-jam", "Botol mungil untuk di tas"],
    care: "Simpan di tempat sejuk, jauh dari api.",
  },
};

/** For batik clothes, `material` contains a pattern, and for jeans a type of denim, so the label must differ. */
function getClothesMaterialLabel(name: string) {
  if (name.includes("Batik")) return "Motif";
  return /^(Jeans|Jaket Denim)/.test(name) ? "Denim" : "Bahan";
}

export function createProductDescription({ name, brand, material, look }: Product) {
  const texts = textsByDrawing[look.drawing];
  if (!texts) throw new Error(`There is no description for the drawing "${look.drawing}".`);
  const { materialLabel = getClothesMaterialLabel(name), points, care } = texts;
  const lines = [`${materialLabel}: ${material}`, ...points];
  return [
    `<p><strong>${name}</strong> dari ${brand.label}.</p>`,
    `<ul>${lines.map((line) => `<li>${line}</li>`).join("")}</ul>`,
    `<p>${care} Warna dapat sedikit berbeda dari layar.</p>`,
  ].join("");
}
