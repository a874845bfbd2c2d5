// All brand names are invented.

export type BrandSegment = "women" | "men" | "kids" | "shoes" | "bags" | "home" | "beauty" | "watches";
export type Brand = { id: number; label: string; segments: BrandSegment[]; story: string };

const rows: [label: string, segments: BrandSegment[], story: string][] = [
  ["Arumdalu", ["women"], "Gaun dan blus ringan untuk hari yang panjang"],
  ["Bentala", ["women", "men"], "Warna tanah, serat alami"],
  ["Cempaka & Co", ["women"], "Busana kerja yang tetap lembut"],
  ["Dara Senja", ["women"], "Siluet longgar dari Bandung"],
  ["Elok Raya", ["women", "bags"], "Pilihan hari istimewa"],
  ["Fajar Utama", ["men"], "Kemeja rapi sepanjang hari"],
  ["Gayatri", ["women"], "Batik masa kini dari Solo"],
  ["Hutan Kecil", ["kids"], "Serba lembut untuk si kecil"],
  ["Indurasmi", ["women"], "Busana muslim yang anggun"],
  ["Jagad Denim", ["men", "women"], "Denim yang makin nyaman dipakai"],
  ["Kawung Muda", ["men", "women"], "Motif lama, potongan baru"],
  ["Langkah", ["shoes"], "Sepatu untuk berjalan jauh"],
  ["Lentera Rumah", ["home"], "Hangat di setiap sudut rumah"],
  ["Mandala Sport", ["men", "women", "shoes"], "Bergerak setiap hari"],
  ["Nirmala", ["beauty"], "Perawatan kulit dari bahan Nusantara"],
  ["Ombak Biru", ["men"], "Santai seperti akhir pekan"],
  ["Padu", ["home"], "Isi rumah yang awet"],
  ["Qirana", ["women"], "Hijab dan gamis harian"],
  ["Rimba Kulit", ["bags", "shoes"], "Kulit asli buatan tangan"],
  ["Sagara", ["men", "women"], "Linen untuk udara tropis"],
  ["Sekar Jepun", ["beauty"], "Wangi bunga dari Bali"],
  ["Tapak Jaya", ["shoes"], "Nyaman dari langkah pertama"],
  ["Tenun Ibu", ["home", "bags"], "Tenun dari tangan para ibu"],
  ["Umang", ["kids"], "Main, kotor, cuci, ulangi"],
  ["Vanda", ["women", "bags"], "Sentuhan anggun setiap musim"],
  ["Waktu Baik", ["watches"], "Tenang di setiap detik"],
  ["Wira Santosa", ["men"], "Setelan untuk momen penting"],
  ["Yudha & Putra", ["men"], "Kaus dan polo harian"],
  ["Zamrud", ["watches", "bags"], "Aksesori berkilau secukupnya"],
  ["8 Penjuru", ["bags", "shoes"], "Ransel kota dan perjalanan"],
  ["Anyaman Pagi", ["home"], "Rumah yang dekat dengan alam"],
  ["Awan Kapas", ["home", "kids"], "Tidur lebih nyenyak"],
  ["D'Évana", ["beauty"], "Riasan ringan berwarna hangat"],
  ["Dolan", ["kids"], "Teman bermain setiap hari"],
  ["Melangkah Kecil", ["kids", "shoes"], "Langkah kecil, cerita besar"],
  ["Ruang Teduh", ["home"], "Perabot kecil untuk ruang tenang"],
];

export const brands: Brand[] = rows.map(([label, segments, story], index) => ({
  id: 901 + index,
  label,
  segments,
  story,
}));
