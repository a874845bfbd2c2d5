import { convertTypes, transformClass } from "../../gateway/transformClass";
import { Cart, CartItem } from "../cart/Cart";
import { orderRecord, refundRecord, returnRecord } from "../order/orderRecords";
import { CMSItem } from "./CMSItem";
import { productGroupRecord } from "./contentRecords";
import { KlevuSearchHelper, klevuResponseRecord } from "./KlevuSearchHelper";
import { ProductModel } from "./Listing";
import { Product, ProductAttributes } from "./Product";

test("converts a listing to products, with defaults at every level", async () => {
  const page = await transformClass(
    Promise.resolve({
      items: [
        { id: 55, name: null, type_id: "configurable", extension_attributes: { configurable_products: [{ id: 56 }] } },
        { id: 57, extension_attributes: null, website_ids: [1] },
      ],
      search_criteria: { page_size: 20 },
    }),
    ProductModel,
  );

  const [parent, plain] = page.items;
  expect(parent?.name).toBe("");
  expect(parent?.isConfigurableProduct()).toBe(true);
  expect(parent?.extension_attributes.configurable_products[0]).toEqual(Object.assign(new Product(), { id: 56 }));
  expect(plain?.extension_attributes).toEqual(new ProductAttributes());
  expect(plain).toHaveProperty("website_ids", [1]);
  expect(page).toMatchObject({ total_count: 0, search_criteria: { page_size: 20 } });
});

test("decodes the product's name once, wherever a response contains it", () => {
  const name = "Kaus &amp;lt;3 LumaTech&trade;";
  const product = { name };
  const orderItem = { item_id: 1, name, parent_item: { name }, extension_attributes: { product_info: product } };
  const node = { type: "product", product };
  const searchResult = { queryResults: [{ id: "productList", records: [product] }] };
  const records = [
    convertTypes({ items: [{ name, extension_attributes: { configurable_products: [product] } }] }, ProductModel),
    convertTypes({ items: [{ name, items: [{ items: [product] }], extension_attributes: { product } }] }, Cart),
    convertTypes({ items: [orderItem], extension_attributes: { shipments: [{ items: [product] }] } }, orderRecord),
    convertTypes({ items: [{ product }] }, returnRecord),
    convertTypes({ items: [product], extension_attributes: { products: [product] } }, refundRecord),
    convertTypes({ children: [node] }, CMSItem),
    convertTypes([{ products: [product] }], [productGroupRecord]),
    KlevuSearchHelper.getSuggestionProductsData(convertTypes(searchResult, klevuResponseRecord)),
    KlevuSearchHelper.getKlevuDefaultProducts({ popularProduct: { 12: product } }),
  ];
  const names = JSON.stringify(records).match(/(?<="name":")[^"]+/g) ?? [];
  expect(names).toHaveLength(16);
  expect(new Set(names)).toEqual(new Set(["Kaus &lt;3 LumaTech™"]));
});

test("converts only the top-level items of a cart to cart items", async () => {
  const section = { items: [{ title: "Promo", items: [{ item_id: 9 }] }] };
  const cart = await transformClass(Promise.resolve({ items: [section], coupon_code: "HEMAT10" }), Cart);

  expect(cart.items[0]).toBeInstanceOf(CartItem);
  expect(cart.items[0]).toMatchObject({ ...section, options: "", out_of_stock: false });
  expect(cart).toMatchObject({ coupon_code: "HEMAT10", discount_detail: [], platform_fee_details: {} });
});

test("keeps the records inside the nodes of a content page", async () => {
  const image = { media: "a.jpg" };
  const response = { type: "row", children: [{ type: "column", children: [{ type: "image", image, children: [] }] }] };
  const page = await transformClass(Promise.resolve(response), CMSItem);

  const leaf = page.children[0]?.children[0];
  expect(leaf).toBeInstanceOf(CMSItem);
  expect(leaf?.image).toEqual(image);
  expect(leaf?.countdown.time_left).toBe(-999);
  expect(JSON.parse(JSON.stringify(page))).toEqual(response);
});

test("decodes the title of a picture's link, which also becomes the title of the listing", () => {
  const link = { link_title: "Tas &amp; Aksesori" };
  const { image, slide } = convertTypes({ image: link, slide: link }, CMSItem) ?? {};
  expect([image?.link_title, slide?.link_title]).toEqual(["Tas & Aksesori", "Tas & Aksesori"]);
});
