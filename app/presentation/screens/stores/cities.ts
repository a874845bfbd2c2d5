// Names for the map that has no streets.

type City = readonly [name: string, latitude: number, longitude: number];

/** Shown from afar too. */
export const largeCities: readonly City[] = [
  ["Jakarta", -6.2, 106.82],
  ["Surabaya", -7.26, 112.75],
  ["Medan", 3.59, 98.67],
  ["Palembang", -2.98, 104.76],
  ["Pontianak", -0.03, 109.33],
  ["Balikpapan", -1.24, 116.85],
  ["Makassar", -5.15, 119.43],
  ["Manado", 1.49, 124.84],
  ["Denpasar", -8.65, 115.22],
  ["Jayapura", -2.53, 140.72],
];

/**
 * Includes the large cities, so it replaces `largeCities` in a close view. Drawing both lists
 * would repeat ten names. Each entry has the latitude first, and places south of the equator are
 * negative: Batam has 1.13 and Padang -0.95. Both values are plain numbers, so the compiler
 * accepts a swapped pair. All entries lie within the bounds that `clampCamera` sets for the
 * centre.
 */
export const cities: readonly City[] = [
  ...largeCities,
  ["Banda Aceh", 5.55, 95.32],
  ["Pekanbaru", 0.53, 101.45],
  ["Batam", 1.13, 104.05],
  ["Padang", -0.95, 100.35],
  ["Jambi", -1.61, 103.61],
  ["Bengkulu", -3.8, 102.27],
  ["Bandar Lampung", -5.43, 105.26],
  ["Serang", -6.12, 106.15],
  ["Bogor", -6.6, 106.8],
  ["Bandung", -6.92, 107.61],
  ["Cirebon", -6.73, 108.55],
  ["Tasikmalaya", -7.33, 108.22],
  ["Tegal", -6.87, 109.14],
  ["Purwokerto", -7.42, 109.23],
  ["Semarang", -6.99, 110.42],
  ["Yogyakarta", -7.8, 110.37],
  ["Surakarta", -7.57, 110.83],
  ["Madiun", -7.63, 111.52],
  ["Malang", -7.98, 112.63],
  ["Jember", -8.17, 113.7],
  ["Mataram", -8.58, 116.12],
  ["Kupang", -10.18, 123.6],
  ["Banjarmasin", -3.32, 114.59],
  ["Samarinda", -0.5, 117.15],
  ["Palu", -0.9, 119.87],
  ["Kendari", -3.97, 122.51],
  ["Ambon", -3.7, 128.18],
  ["Sorong", -0.88, 131.25],
];
