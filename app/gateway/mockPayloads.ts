import { environments } from "../config/environments";
import { mockHomePage } from "./mockHomePage";

const host = environments.Integration.endpoint;

const createFieldsWithSameValue = <Value>(value: Value, names: string): Record<string, Value> =>
  Object.fromEntries(names.split(" ").map((name) => [name, value]));

const signInToken = {
  expiration: "yyyy-MM-dd'T'HH:mm:ss.SSS'Z'",
  ...createFieldsWithSameValue("string", "masterToken tavoToken userName userType token refreshToken"),
  expiresIn: 0,
};

type MenuNode = {
  name: string;
  link_type: string | null;
  category: number | null;
  level: number;
  image: string | null;
  children_data: MenuNode[];
};

const createMenuLeaf = (name: string, category: number): MenuNode => {
  const image = `${host}/p/${name.toLowerCase()}.png`;
  return { name, link_type: "custom_link", category, level: 3, image, children_data: [] };
};

const createMenuBranch = (name: string, category: number, leaves: string[]): MenuNode => {
  const children_data = leaves.map((leaf, index) => createMenuLeaf(leaf, category + index + 1));
  return { ...createMenuLeaf(name, category), link_type: "category_link", level: 2, children_data };
};

const categoryTree: MenuNode = {
  name: "Default Menu",
  link_type: null,
  category: null,
  level: 0,
  image: null,
  children_data: [
    {
      name: "Fashion",
      link_type: "category_link",
      category: 3,
      level: 1,
      image: `${host}/media/catalog/category/fashion.jpg`,
      children_data: [
        createMenuBranch("Wanita", 10, ["Blus", "Rok"]),
        createMenuBranch("Pria", 20, ["Kemeja", "Celana", "Jaket"]),
        createMenuBranch("Anak", 30, ["Kaos", "Sepatu", "Tas"]),
      ],
    },
  ],
};

const createFilterValues = (titles: readonly string[], firstId: number) =>
  titles.map((title, index) => ({ value: String(firstId + index), title }));

const categories =
  "BLUS ROK GAUN CELANA KEMEJA KAOS JAKET SWEATER PIYAMA SEPATU SANDAL TAS TOPI SYAL IKAT-PINGGANG PERHIASAN".split(
    " ",
  );

const sizes = ["3-4 Y", "5-6 Y", "7-8 Y", "S", "M", "L", "XL", "XXL", "37", "38", "39", "40"];

const filterGroups = {
  filter_groups: [
    { field: "kategori", title: "Kategori", values: createFilterValues(categories, 5441) },
    { field: "size", title: "Size", values: createFilterValues(sizes, 5441) },
    { field: "brand", title: "Brand", values: createFilterValues(["Sagara", "Lembayung"], 901) },
    { field: "color", title: "Color", values: createFilterValues(["Red", "Pink"], 52) },
    {
      field: "price",
      title: "Price",
      values: [
        { value: "-1000", title: "IDR0.00 - IDR999.99" },
        { value: "6000-", title: "IDR6,000.00 and above" },
      ],
    },
    { field: "disallow_clickncollect", title: "Disallow Click'n Collect?", values: [{ value: "0", title: "No" }] },
  ],
};

const labelCondition = JSON.stringify({
  type: "catalog_rule/condition_combine",
  ...createFieldsWithSameValue(null, "attribute operator"),
  value: "1",
  is_value_processed: null,
  aggregator: "all",
  conditions: [
    {
      type: "catalog_rule/condition_product",
      attribute: "category_ids",
      operator: "==",
      value: "3",
      is_value_processed: false,
    },
  ],
});

function createSampleProductLabel(text: string, background: string, firstProduct: number, productCount: number) {
  const style = (color: string) =>
    `background: ${background};color: ${color};height: 25px;width: 50px;top: 10px;font-size: 12px;line-height: 26px;` +
    "\r\n    text-align: center;text-transform: uppercase;";
  return {
    products: Array.from({ length: productCount }, (_, index) => firstProduct + index).join(),
    label_id: 4,
    pos: 3,
    is_single: 0,
    name: "New Rule",
    stores: "1",
    prod_txt: text,
    ...createFieldsWithSameValue("", "prod_img prod_image_size"),
    prod_pos: 0,
    prod_style: style("#ffffff"),
    prod_text_style: "",
    cat_txt: text,
    cat_img: "",
    cat_pos: 0,
    cat_style: style("#e0003f"),
    ...createFieldsWithSameValue("", "cat_image_size cat_text_style"),
    ...createFieldsWithSameValue(0, "is_new is_sale special_price_only stock_more stock_status"),
    date_range_enabled: 1,
    ...createFieldsWithSameValue(0, "from_price to_price by_price price_range_enabled"),
    customer_group_ids: "",
    cond_serialize: labelCondition,
    ...createFieldsWithSameValue(0, "customer_group_enabled use_for_parent"),
    status: 1,
    product_stock_enabled: 0,
  };
}

const price = 329_000;

const cartTotals = {
  ...createFieldsWithSameValue(price, "grand_total base_grand_total subtotal base_subtotal"),
  ...createFieldsWithSameValue(0, "discount_amount base_discount_amount"),
  ...createFieldsWithSameValue(price, "subtotal_with_discount base_subtotal_with_discount"),
  ...createFieldsWithSameValue(
    0,
    "shipping_amount base_shipping_amount shipping_discount_amount base_shipping_discount_amount",
  ),
  ...createFieldsWithSameValue(0, "tax_amount base_tax_amount"),
  weee_tax_applied_amount: null,
  ...createFieldsWithSameValue(0, "shipping_tax_amount base_shipping_tax_amount"),
  subtotal_incl_tax: price,
  ...createFieldsWithSameValue(0, "shipping_incl_tax base_shipping_incl_tax"),
  ...createFieldsWithSameValue("IDR", "base_currency_code quote_currency_code"),
  coupon_code: "",
  items_qty: 1,
  items: [
    {
      item_id: 9,
      ...createFieldsWithSameValue(price, "price base_price"),
      qty: 1,
      ...createFieldsWithSameValue(price, "row_total base_row_total"),
      row_total_with_discount: 0,
      ...createFieldsWithSameValue(
        0,
        "tax_amount base_tax_amount tax_percent discount_amount base_discount_amount discount_percent",
      ),
      ...createFieldsWithSameValue(
        price,
        "price_incl_tax base_price_incl_tax row_total_incl_tax base_row_total_incl_tax",
      ),
      options: JSON.stringify([
        { value: "M", label: "Size" },
        { value: "Orange", label: "Color" },
      ]),
      ...createFieldsWithSameValue(null, "weee_tax_applied_amount weee_tax_applied"),
      name: "Kemeja Linen",
    },
  ],
  total_segments: [
    { code: "subtotal", title: "Subtotal", value: price },
    {
      code: "giftwrapping",
      title: "Pembungkus hadiah",
      value: null,
      extension_attributes: {
        gw_item_ids: [],
        ...createFieldsWithSameValue(
          "0.0000",
          "gw_price gw_base_price gw_items_price gw_items_base_price gw_card_price gw_card_base_price",
        ),
      },
    },
    { code: "shipping", title: "Pengiriman & Penanganan", value: 0 },
    { code: "amasty_coupon_amount", title: "AmastyCoupon", value: null },
    { code: "tax", title: "Pajak", value: 0, extension_attributes: { tax_grandtotal_details: [] } },
    { code: "grand_total", title: "Total keseluruhan", value: price, area: "footer" },
    { code: "customerbalance", title: "Pulsa / Kredit Toko", value: -0 },
    { code: "reward", title: "% 1 Poin hadiah", value: -0 },
  ],
  extension_attributes: createFieldsWithSameValue(
    0,
    "reward_points_balance reward_currency_amount base_reward_currency_amount",
  ),
};

export const mockPayloads: Record<string, unknown> = {
  auth: signInToken,
  getCategory: categoryTree,
  promo: { items: [] },
  "rest/V1/page-builder/cms-page/mobile-home-page": mockHomePage,
  "rest/V1/customer/send-otp": { otp: "1234" },
  "rest/V1/customer/validate-otp": { resetToken: "0a1b2c3d4e5f6a7b8c9d0e1f2a3b4" },
  "rest/V1/customers/resetPassword": { status: true },
  "rest/V1/filterGroup": filterGroups,
  getProductLabel: [
    createSampleProductLabel("New", "#11B443", 100, 77),
    createSampleProductLabel("Sale", "#FF423E", 300, 13),
  ],
  "rest/V1/carts/mine/totals": cartTotals,
};
