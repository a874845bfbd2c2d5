import { transformClass } from "../../gateway/transformClass";
import { Cart, CartItem } from "../cart/Cart";
import { CMSItem } from "./CMSItem";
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
