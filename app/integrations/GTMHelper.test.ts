import { Platform } from "react-native";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { OrderHelper } from "../domain/order/OrderHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { GTMHelper } from "./GTMHelper";

const NONE = "Not Available";

const cartItem = {
  product_id: 55,
  name: "Kemeja Linen",
  brand_name: "Sagara",
  category_path: "Pria/Kemeja/".repeat(20),
  qty: 2,
  price: 150000,
  original_price: 200000,
  options: [
    { label: "Color", value: "52" },
    { label: "Size", value: "167" },
  ],
  discount_detail: [{ title: "Hemat", amount: 10000 }],
};

beforeAll(() => {
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, [
    { attribute_code: "size", options: [{ value: "167", label: "M" }] },
    { attribute_code: "color", options: [{ value: "52", label: "Navy" }] },
  ]);
});

test("creates the parameters of a cart item", () => {
  const item = GTMHelper.createCartItemParams(cartItem);
  expect(item).toMatchObject({
    item_id: "55",
    item_brand: "Sagara",
    item_category2: "M",
    item_category3: "Navy",
    price: 150000,
    discount: 50000,
    quantity: 2,
    // `couponTitle` adds a space after each title.
    coupon: "Hemat ",
    metric2: 10000,
  });
  expect(item.item_category).toHaveLength(100);
  expect(item).not.toHaveProperty("index");
  expect(GTMHelper.createCartItemParams({ ...cartItem, price: 200000, id: 7 })).toMatchObject({
    item_id: "7",
    price: 200000,
    discount: 0,
  });
});

test("numbers items from 1", () => {
  const indexes = (items: { index?: unknown }[]) => items.map(({ index }) => index);
  expect(indexes(GTMHelper.createListCartItemsParams([cartItem, cartItem]))).toEqual([1, 2]);
  expect(indexes(GTMHelper.createListProductParams([cartItem, cartItem]))).toEqual([1, 2]);
  expect(indexes(GTMHelper.createListParamsEE([cartItem, cartItem]))).toEqual([1, 2]);
  expect(GTMHelper.createListParamsKlevu(undefined)).toEqual([]);
});

test("reports the search service's own prices if its product has no discount or coupon", () => {
  const record = { sku: "A1", name: "Kemeja", brand_label: "Sagara", price: 200000, startPrice: 210000.5 };
  expect(GTMHelper.createProductParamsKlevu(record)).toMatchObject({
    item_id: "A1",
    item_brand: "Sagara",
    price: 200000,
    coupon: NONE,
    currency: NONE,
    metric2: 210000,
  });
  expect(GTMHelper.createProductParamsKlevu({ sku: "A1", salePrice: 5 })).toMatchObject({ discount: 5, metric1: 5 });
});

test("creates the parameters of a product that is added to the cart", () => {
  const report = { location: "ATC on PDP", screenName: "Product Detail Screen", size: "L", color: "" };
  expect(GTMHelper.createAddToCartParams({ product: cartItem, ...report })).toMatchObject({
    items: [{ item_variant: "L", item_category3: NONE, dimension1: "", quantity: 1, coupon: "Coupon Not Used" }],
    atcLocation: "ATC on PDP",
    value: 150000,
  });
  const product = { id: 7, price: 200000, extension_attributes: { final_price: "150000" } };
  expect(GTMHelper.createAddToCartParams({ product, ...report })).toMatchObject({
    items: [{ discount: 50000 }],
    value: 150000,
  });
});

test("creates the parameters of a removed cart item, with the quantity as a text on iPhones", () => {
  const createRemovalParams = () =>
    GTMHelper.createRemoveFromCartParams(cartItem, 2, { couponAmount: "0", coupon: "" });
  expect(createRemovalParams()).toMatchObject({ items: [{ quantity: 2, item_variant: "M" }], value: 150000 });
  jest.replaceProperty(Platform, "OS", "ios");
  expect(createRemovalParams()).toMatchObject({ items: [{ quantity: "2" }] });
  jest.restoreAllMocks();
});

test("leaves out the digits of a saved card", () => {
  CustomerHelper.setSignedIn(true);
  const checkout = { cartItems: [cartItem], total: 1, paymentTitle: "**** **** **** 4321" };
  expect(GTMHelper.createAddShippingInfoParams(checkout)).toMatchObject({
    customerType: "Login ",
    paymentMethod: "Kartu Kredit / Debit Online",
    storeOption: "Tidak Tersedia",
  });
});

test("creates the parameters of a purchase", () => {
  const order = new OrderHelper({ increment_id: "880", base_grand_total: 255000, discount_amount: -60000 });
  CustomerHelper.setSignedIn(false);
  const purchase = { cartItems: [cartItem, cartItem], isClickAndCollect: true };
  expect(GTMHelper.createPurchaseParams(order, purchase)).toMatchObject({
    items: [
      { index: 1, coupon: "Coupon Not Used" },
      { index: 2, coupon: "Coupon Not Used" },
    ],
    transaction_id: "880",
    value: 255000,
    tax: NONE,
    shipping: "0",
    trxCouponAmount: "60000",
    customerType: "non-Login",
    paymentMethod: NONE,
    shippingMethod: "Tidak Tersedia",
  });
});

test.each([
  ["HP_MAIN_Sale", "HP_MAIN", true],
  ["LW_3BOX2_Sale", "LW_3BOX2", true],
  ["PO_BOX3_Sale", "PO_BOX3", true],
  ["PC_BOX1", "PC_BOX1", false],
  ["BP_Sagara_APP", "BP_Sagara", true],
  ["BN_Sagara_APP", "BN_Sagara", true],
  ["BN_Sagara", NONE, false],
  ["", NONE, false],
])("finds the position of the banner picture %s: %s", (name, position, isValid) => {
  expect(GTMHelper.getPromoLocationid(name)).toBe(position);
  expect(GTMHelper.isValidFormat(name)).toBe(isValid);
});

test("creates the parameters of a banner", () => {
  const banner = {
    image_name: "HP_MAIN",
    link_title: "",
    promo_title: "Sale",
    link_type: "category",
    slide_position: 3,
  };
  const slide = { ...banner, slide_position: 0, event_label: "Slider" };
  expect(GTMHelper.createPromotionParams(banner)).toEqual({
    items: [
      {
        promotion_id: "HP_MAIN",
        promotion_name: "Sale",
        location_id: "HP_MAIN",
        creative_slot: "3 - Dynamic Top Banner",
        creative_name: "PLP",
        promotionIDCustom: "i:HP_MAIN|p:3|c:|n:",
      },
    ],
    eventCategory: "eCommerce",
    eventAction: "Promotion Impression",
    eventLabel: NONE,
    screenName: "Home Page",
  });
  const details = { screenName: "Promo Page", action: "Promotion Click", label: "", creativeName: "Fashion" };
  expect(GTMHelper.createPromotionParams(slide, details)).toMatchObject({
    items: [{ creative_slot: "1 - Dynamic Top Banner", creative_name: "Fashion" }],
    eventLabel: "Slider",
  });
});
