import { getPage, type Handlers, toNumber, toText } from "../handler.ts";

const rows: [
  code: string,
  name: string,
  city: string,
  region: string,
  postcode: string,
  street: string,
  latitude: number,
  longitude: number,
][] = [
  ["JKT03", "Kelvanti Kebon Jeruk", "Jakarta Barat", "DKI Jakarta", "11530", "Jl. Panjang No. 5", -6.1915, 106.7676],
  ["JKT04", "Kelvanti Pluit", "Jakarta Utara", "DKI Jakarta", "14450", "Jl. Pluit Raya No. 32", -6.1252, 106.7938],
  ["JKT05", "Kelvanti Tebet", "Jakarta Selatan", "DKI Jakarta", "12810", "Jl. Tebet Raya No. 61", -6.2262, 106.8537],
  ["BKS01", "Kelvanti Bekasi", "Bekasi", "Jawa Barat", "17141", "Jl. Ahmad Yani No. 14", -6.2383, 106.9929],
  ["CRB01", "Kelvanti Cirebon", "Cirebon", "Jawa Barat", "45122", "Jl. Siliwangi No. 88", -6.7129, 108.5594],
  [
    "JKT01",
    "Kelvanti Kebayoran",
    "Jakarta Selatan",
    "DKI Jakarta",
    "12130",
    "Jl. Melawai Raya No. 18",
    -6.2436,
    106.8012,
  ],
  ["JKT02", "Kelvanti Menteng", "Jakarta Pusat", "DKI Jakarta", "10310", "Jl. Cikini Raya No. 73", -6.1907, 106.8392],
  ["TNG01", "Kelvanti Serpong", "Tangerang Selatan", "Banten", "15310", "Jl. Pahlawan Seribu No. 2", -6.3016, 106.6523],
  ["BDG01", "Kelvanti Dago", "Bandung", "Jawa Barat", "40132", "Jl. Ir. H. Juanda No. 120", -6.8868, 107.6152],
  ["BGR01", "Kelvanti Pajajaran", "Bogor", "Jawa Barat", "16128", "Jl. Pajajaran No. 27", -6.5965, 106.8061],
  ["SMG01", "Kelvanti Simpang Lima", "Semarang", "Jawa Tengah", "50241", "Jl. Pandanaran No. 6", -6.9885, 110.4182],
  ["SLO01", "Kelvanti Laweyan", "Surakarta", "Jawa Tengah", "57148", "Jl. Slamet Riyadi No. 451", -7.5636, 110.7925],
  [
    "YOG01",
    "Kelvanti Gondokusuman",
    "Yogyakarta",
    "DI Yogyakarta",
    "55223",
    "Jl. Jenderal Sudirman No. 44",
    -7.7829,
    110.3756,
  ],
  ["SBY01", "Kelvanti Tunjungan", "Surabaya", "Jawa Timur", "60275", "Jl. Tunjungan No. 65", -7.2587, 112.7386],
  ["MLG01", "Kelvanti Ijen", "Malang", "Jawa Timur", "65119", "Jl. Besar Ijen No. 30", -7.9727, 112.6214],
  ["DPS01", "Kelvanti Renon", "Denpasar", "Bali", "80226", "Jl. Raya Puputan No. 88", -8.6716, 115.2337],
  ["MDN01", "Kelvanti Medan Baru", "Medan", "Sumatera Utara", "20153", "Jl. Gajah Mada No. 15", 3.5832, 98.6585],
  [
    "PLB01",
    "Kelvanti Ilir Barat",
    "Palembang",
    "Sumatera Selatan",
    "30137",
    "Jl. Angkatan 45 No. 9",
    -2.9735,
    104.7432,
  ],
  [
    "BPN01",
    "Kelvanti Balikpapan",
    "Balikpapan",
    "Kalimantan Timur",
    "76114",
    "Jl. Jenderal Sudirman No. 47",
    -1.2733,
    116.8466,
  ],
  ["MKS01", "Kelvanti Losari", "Makassar", "Sulawesi Selatan", "90111", "Jl. Penghibur No. 10", -5.1436, 119.4078],
];

/** These stores are closed for now, and the application hides them. The back end's first page contains no others. */
const closedStoreCodes = ["JKT03", "JKT04", "JKT05", "BKS01", "CRB01"];

/** This store has no contact, phone number or province, because Magento doesn't require them. */
const incompleteStoreCode = "SLO01";

const days = ["Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday", "Sunday"];
/** In local time. */
const businessHours = Object.fromEntries(days.map((day) => [day, { from: "10:00", to: "22:00" }]));

export const stores = rows.map(([source_code, name, city, region, postcode, street, latitude, longitude], index) => ({
  source_code,
  enabled: !closedStoreCodes.includes(source_code),
  name,
  city,
  region: source_code === incompleteStoreCode ? "" : region,
  postcode,
  street,
  phone: source_code === incompleteStoreCode ? "" : `021-5550-${100 + index}`,
  latitude,
  longitude,
  description: `Toko serba ada di ${city}`,
  extension_attributes: {
    business_hours: JSON.stringify(businessHours),
    days_off: [`${new Date().getFullYear() + 1}-01-01`],
    description_app:
      "<p><strong>Lantai 1</strong> Kecantikan, tas dan sepatu</p><p><strong>Lantai 2</strong> Wanita</p><p><strong>Lantai 3</strong> Pria dan anak</p><p><strong>Lantai 4</strong> Rumah</p>",
  },
}));

const getDistanceToStore = (store: (typeof stores)[number], latitude: number, longitude: number) =>
  Math.hypot(store.latitude - latitude, store.longitude - longitude);

export const storeHandlers = {
  GetAllStoreLocatorItems: () => ({ items: stores, total_count: stores.length }),
  SearchStoreItems: ({ query }) => {
    const text = toText(query.q).toLowerCase();
    const matchingStores = stores.filter(({ name, city, region, street }) =>
      `${name} ${city} ${region} ${street}`.toLowerCase().includes(text),
    );
    if (query.lat && query.lon) {
      const latitude = toNumber(query.lat);
      const longitude = toNumber(query.lon);
      matchingStores.sort(
        (one, other) => getDistanceToStore(one, latitude, longitude) - getDistanceToStore(other, latitude, longitude),
      );
    }
    const size = toNumber(query.page_size) || matchingStores.length;
    const page = toNumber(query.current_page) || 1;
    return { items: getPage(matchingStores, page, size), total_count: matchingStores.length };
  },
} satisfies Handlers;
