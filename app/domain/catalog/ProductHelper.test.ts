import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { getAppConfig } from "../../gateway/AppConfig";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { Product, type ProductRecord } from "./Product";
import { getProductHelper, ProductHelper } from "./ProductHelper";

const attributes = (values: Record<string, string>) =>
  Object.entries(values).map(([attribute_code, value]) => ({ attribute_code, value }));

const product = (values: Record<string, string>, fields: ProductRecord = {}): ProductRecord => ({
  price: 200000,
  custom_attributes: attributes(values),
  ...fields,
});

const { endpoint, mediaSuffix, mediaDetailSuffix } = getAppConfig();

beforeEach(() => {
  MemoryGateway.clear();
  // This is 09:00 in Jakarta.
  jest.setSystemTime(new Date("2026-12-22T02:00:00Z"));
});

describe("selling price", () => {
  const sale = (from: string, to: string) => ({
    special_price: "100000",
    special_from_date: from,
    special_to_date: to,
  });
  const usual = { extension_attributes: { final_price: "150000" } };

  test.each<[string, ProductRecord, number, string]>([
    ["lowest price of the variants", product({ minimal_price: "150000" }), 150000, "25%"],
    ["final price", product({}, usual), 150000, "25%"],
    ["special price without dates", product(sale("", ""), usual), 100000, "50%"],
    ["sale that began this morning", product(sale("2026-12-22 08:59:00", ""), usual), 100000, "50%"],
    ["sale that begins in a minute", product(sale("2026-12-22 09:01:00", ""), usual), 150000, "25%"],
    ["sale that ended yesterday", product(sale("", "2026-12-21 23:59:59"), usual), 150000, "25%"],
    ["sale between its dates", product(sale("2026-12-01", "2026-12-24 00:00:00"), usual), 100000, "50%"],
    ["sale with an unreadable date", product(sale("besok", ""), usual), 150000, "25%"],
    ["usual price below the special one", product({ special_price: "100000", minimal_price: "50000" }), 50000, "75%"],
    ["special price alone", product({ special_price: "100000", minimal_price: "0" }), 100000, "50%"],
    ["half a percent is rounded up", product({ minimal_price: "101" }, { price: 200 }), 101, "50%"],
    ["no discount", product({ minimal_price: "200000" }), 200000, ""],
    ["no base price", product({}, { ...usual, price: 0 }), 150000, ""],
    ["no prices at all", {}, 0, ""],
  ])("%s", (_name, record, price, percent) => {
    const helper = new ProductHelper(record);
    expect(helper.specialPriceNumber).toBe(price);
    expect(helper.discountPercent).toBe(percent);
    expect(helper.hasDiscount).toBe(price !== 0 && price < (record.price ?? 0));
  });

  test.each([
    ["reduced variants", "219000", [449000, 459000], "Rp 449.000", "51%"],
    ["variants with different prices, but no discount", "100000", [120000, 100000], "Rp 100.000", ""],
    ["variants without a price", "100000", [0], "Rp 100.000", ""],
  ])("reads the base price from %s if the product has none", (_name, final_price, prices, basePrice, percent) => {
    const extension_attributes = {
      final_price,
      configurable_products: prices.map((price) => Object.assign(new Product(), { price })),
    };
    expect(new ProductHelper({ price: 0, extension_attributes })).toMatchObject({
      basePrice,
      discountPercent: percent,
      hasDiscount: percent !== "",
    });
  });

  test("includes the last day of a sale, until midnight in Jakarta", () => {
    const record = product(sale("", "2026-12-22 00:00:00"), usual);
    jest.setSystemTime(new Date("2026-12-22T16:59:00Z"));
    expect(new ProductHelper(record).specialPrice).toBe("Rp 100.000");
    jest.setSystemTime(new Date("2026-12-22T17:01:00Z"));
    expect(new ProductHelper(record).specialPrice).toBe("Rp 150.000");
  });

  test("ends a sale on time for products that are already on the screen", () => {
    const record = product(sale("", "2026-12-22 09:05:00"), usual);
    expect(getProductHelper(record).specialPrice).toBe("Rp 100.000");
    expect(getProductHelper(record)).toBe(getProductHelper(record));
    jest.advanceTimersByTime(6 * 60_000);
    expect(getProductHelper(record).specialPrice).toBe("Rp 150.000");
  });
});

test.each([
  ["a path", "/k/e/kemeja.jpg", `${endpoint}${mediaSuffix}/k/e/kemeja.jpg`],
  ["a path without its slash", "k/e/kemeja.jpg", `${endpoint}${mediaSuffix}/k/e/kemeja.jpg`],
  ["a URL of the back end", `${endpoint}/media/a.jpg`, `${endpoint}/media/a.jpg`],
  ["a URL of another host", "https://cdn.example/a.jpg", "https://cdn.example/a.jpg"],
  ["an empty path", "", ""],
])("builds the picture URL for %s", (_name, path, url) => {
  expect(ProductHelper.getImageUrl(path)).toBe(url);
  expect(ProductHelper.getDetailImageUrl(path)).toBe(url.replace(mediaSuffix, mediaDetailSuffix));
});

test("uses the first visible picture of the gallery, that of the attribute, or that of the cart item", () => {
  const cartItem = { image: "line.jpg" };
  const gallery = { media_gallery_entries: [{ file: "hidden", disabled: true }, { file: "a" }] };
  expect(new ProductHelper(product({ image: "b" }, { ...cartItem, ...gallery })).imageUrl).toBe(
    ProductHelper.getImageUrl("a"),
  );
  expect(new ProductHelper(product({ image: "b" }, cartItem)).imageUrl).toBe(ProductHelper.getImageUrl("b"));
  expect(new ProductHelper(product({ image: "no_selection" }, cartItem)).imageUrl).toBe("line.jpg");
});

test("offers only colours and sizes that can be bought", () => {
  const option = (label: string, attribute_id: string, ids: number[]) => ({
    id: 0,
    position: 0,
    product_id: 0,
    label,
    attribute_id,
    values: ids.map((value_index) => ({ value_index })),
  });
  const createVariant = (color: string, status: number, is_salable?: number) =>
    product({ color, size: "167" }, { status, extension_attributes: { is_salable } });
  const helper = new ProductHelper({
    extension_attributes: {
      configurable_product_options: [option("Color", "277", [51, 52, 53]), option("Size", "558", [167])],
    },
  });

  const variants = [
    createVariant("53", 1),
    createVariant("52", 2),
    createVariant("51", 1, 0),
    createVariant("53", 1, 1),
  ];
  expect(helper.getColors(variants)).toEqual([{ value_index: 53 }]);
  expect(helper.getSizes(variants)).toEqual([{ value_index: 167 }]);
  expect(helper.getSizes()).toEqual([]);
  expect(helper).toMatchObject({ colorId: "277", sizeId: "558" });
});

describe("path of category names", () => {
  const name = (length: number) => "x".repeat(length);
  const path = (root: string, ...names: string[]) => {
    MemoryGateway.set(
      MEMORY_GATEWAY.ALL_CATEGORIES,
      [root, ...names].map((category, id) => ({ id, name: category })),
    );
    const category_links = names.map((_name, index) => ({ position: 0, category_id: String(index + 1) }));
    return new ProductHelper(
      product({ root_categories: "0" }, { extension_attributes: { category_links } }),
    ).getCategoryName();
  };

  test.each([
    ["starts with the root category", ["Pria", "Kemeja"], "Pria/Kemeja"],
    ["keeps an empty name", ["Pria", "", "Kemeja"], "Pria//Kemeja"],
    ["leaves out a name that makes the path too long", [name(60), name(50), name(30)], `${name(60)}/${name(30)}`],
    ["has a text for products without categories", [""], "Not Available"],
  ] as [string, [string, ...string[]], string][])("%s", (_name, names, text) => expect(path(...names)).toBe(text));
});

test("joins the titles of coupons and promotions", () => {
  const helper = new ProductHelper({
    discount_detail: [
      { title: "A", amount: 50000 },
      { title: "B", amount: 100000 },
    ],
    extension_attributes: { show_promo: 1, promo_options: ["Beli 2 Gratis 1", "Diskon"] },
  });
  expect(helper).toMatchObject({ couponTitle: "A B ", couponValue: 150000, promotionTitle: "Beli 2 Gratis 1, Diskon" });
  expect(new ProductHelper({ extension_attributes: { show_promo: 0, promo_options: ["X"] } }).promotionTitle).toBe("");
});
