import type { Color } from "../catalog/options.ts";
import { getFrontPicturePath } from "../catalog/productRecord.ts";
import {
  disabledProducts,
  findProductById,
  findVariantBySku,
  type Product,
  pickScatteredProducts,
  products,
} from "../catalog/products.ts";
import type { Member, Order, SavedCard } from "../records.ts";
import { day, formatInJakartaTime } from "../time.ts";
import { createAddressRecord, createWebsiteAddressRecord, seedAddresses } from "./addresses.ts";
import { seedPoints } from "./points.ts";

const male = 1;
const female = 4;

export function createMember(
  fields: Partial<Member> & Pick<Member, "id" | "email" | "password" | "firstname">,
): Member {
  return {
    lastname: "",
    phone: "",
    phonePrefix: "+62",
    gender: female,
    dob: "1970-01-01",
    points: 0,
    pointChanges: [],
    isSubscribed: false,
    addresses: [],
    wishlist: [],
    viewedProductIds: [],
    cards: [],
    notifications: [],
    linkedWallets: { gopay: false, ovo: false },
    socialAccounts: [],
    ...fields,
  };
}

/** Members without a last name get the last name ".", because the back end requires one. */
export function splitFullName(name: string) {
  const [firstname = "", ...otherNames] = name.trim().split(" ");
  return { firstname, lastname: otherNames.join(" ") || "." };
}

const createSavedCard = (number: number, type: string, maskedCC: string): SavedCard => ({
  entity_id: `65f0c1a${number}`,
  public_hash: `card-${number}`,
  gateway_token: `saved-${maskedCC}-${number}`,
  is_active: true,
  token_details: JSON.stringify({ type, maskedCC, expirationDate: "2029-09-30 00:00:00" }),
});

export function createSeedMembers() {
  const password = "rahasia123";
  const sari = createMember({
    id: 57,
    email: "sari@contoh.id",
    password,
    firstname: "Sari",
    lastname: "Dewi",
    phone: "081234567890",
    dob: "1994-04-21",
  });
  const budi = createMember({
    id: 58,
    email: "budi@contoh.id",
    password,
    firstname: "Budi",
    lastname: "Santoso",
    phone: "081295550142",
    gender: male,
    dob: "1988-11-02",
    isSubscribed: true,
    wishlist: [...pickScatteredProducts({ first: 7, distance: 61 }).slice(0, 12), ...disabledProducts].map(
      ({ id }, index) => ({
        wishlist_item_id: 300 + index,
        product_id: id,
      }),
    ),
    viewedProductIds: pickScatteredProducts({ first: 3, distance: 47 })
      .slice(0, 10)
      .map(({ id }) => id),
    cards: [createSavedCard(1, "VI", "4321"), createSavedCard(2, "MC", "8765")],
    linkedWallets: { gopay: true, ovo: true },
  });
  const siti = createMember({
    id: 59,
    email: "siti@contoh.id",
    password,
    firstname: "Siti",
    lastname: "Aminah",
    phone: "081311112222",
    dob: "",
  });
  const mei = createMember({
    id: 60,
    email: "mei@contoh.id",
    password,
    firstname: "Mei",
    lastname: "Tan",
    phone: "81234567",
    phonePrefix: "+65",
    dob: "1991-06-15",
  });
  // The next two members have registered on the company's website, which accepts other names and phone numbers.
  const suharto = createMember({
    id: 61,
    email: "Suharto@Contoh.id",
    password,
    firstname: "Suharto",
    lastname: ".",
    phone: "+6281355550143",
    gender: male,
  });
  const rizky = createMember({
    id: 62,
    email: "rizky@contoh.id",
    password,
    firstname: "M. Rizky",
    lastname: "Nur'aini",
    phone: "0813-5555-0144",
  });
  seedPoints(sari, 1_200);
  seedPoints(budi, 1_455);
  seedPoints(siti, 800);
  seedPoints(mei, 2_500);
  const { home, office, mothersHome } = seedAddresses;
  sari.addresses = [createAddressRecord(3, sari, home)];
  budi.addresses = [
    createAddressRecord(4, budi, home),
    createAddressRecord(104, budi, office),
    createAddressRecord(105, budi, mothersHome),
  ];
  suharto.addresses = [
    {
      ...createWebsiteAddressRecord(suharto, {
        id: 901,
        telephone: "+6281355550143",
        street: ["Jl. Melati No. 12", "Blok C3, RT 01/RW 02"],
        city: "Bandung",
        postcode: "40111",
      }),
      default_shipping: true,
      default_billing: true,
    },
    // The website didn't require a phone number when this address was saved.
    createWebsiteAddressRecord(
      suharto,
      { id: 902, telephone: "", street: ["Jl. Lama No. 1"], city: "Bandung", postcode: "40111" },
      { region_code: null, region: "Jawa Barat", region_id: 0 },
    ),
  ];
  const longStreet =
    "Perumahan Griya Asri Permai Blok C3 No. 17, RT 01/RW 02, Kelurahan Sukamaju, seberang masjid, pagar hitam";
  rizky.addresses = [
    {
      ...createWebsiteAddressRecord(rizky, {
        id: 903,
        telephone: "0813-5555-0144",
        street: [longStreet],
        city: "Bogor",
        postcode: "16111",
      }),
      // This name was saved before the back end restricted the characters.
      firstname: "M. Rizky (Kantor)",
      default_shipping: true,
    },
  ];
  return { sari, budi, siti, mei, suharto, rizky };
}

const getProductPicturePath = (product: Product | undefined, color?: Color) =>
  product ? `media/catalog/product${getFrontPicturePath(product, color)}` : "";

function getOrderPicturePath({ items: [firstItem] }: Order) {
  if (!firstItem) return "";
  return getProductPicturePath(findProductById(firstItem.product_id), findVariantBySku(firstItem.sku)?.color);
}

/** The application expects the oldest notification first. */
export function seedNotifications(member: Member, orders: Order[]) {
  const unpaidOrder = orders.find(({ status }) => status === "pending_payment");
  const shippedOrder = orders.find(({ status }) => status === "shipped");
  const rows: [content: string, daysAgo: number, order?: Order][] = [
    ["Selamat datang di Kelvanti Rewards! Kumpulkan poin dari setiap belanja.", 40],
    ["Diskon akhir tahun sampai 50% sudah dimulai.", 6],
    [`Pesanan ${shippedOrder?.increment_id} sudah dikirim. Lacak perjalanannya di sini.`, 1, shippedOrder],
    [`Pesanan ${unpaidOrder?.increment_id} menunggu pembayaran.`, 0, unpaidOrder],
  ];
  member.notifications = rows.map(([content, daysAgo, order], index) => ({
    id: `65f0c1b${index}`,
    content,
    image_url: order ? getOrderPicturePath(order) : getProductPicturePath(products[(index + 1) * 101]),
    status: index === 0 ? 1 : 0,
    // Send Western Indonesian Time, because the application doesn't convert this date from UTC.
    created_at: formatInJakartaTime(Date.now() - daysAgo * day),
    link_type: order ? "order" : "",
    link_type_value: String(order?.entity_id ?? ""),
    type_status: order?.extension_attributes.order_status_label ?? "",
  }));
}
