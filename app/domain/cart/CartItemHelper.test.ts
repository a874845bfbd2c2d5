import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { CartItemHelper } from "./CartItemHelper";

beforeEach(() =>
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, [
    { attribute_code: "size", options: [{ label: "M", value: "167" }] },
    { attribute_code: "color", options: [{ label: "Navy", value: "52" }] },
  ]),
);

test.each([
  [
    { price: 150000, original_price: 200000, discount_percent: -25 },
    { hasDiscount: true, discountPercent: "25%" },
  ],
  [
    { price: 0, original_price: 200000, discount_percent: 12.5 },
    { hasDiscount: false, discountPercent: "12.5%" },
  ],
  [
    { price: 200000, original_price: 200000 },
    { hasDiscount: false, discountPercent: "" },
  ],
  [{ options: [{ label: "Color", value: "52" }] }, { options: "Navy", gtmOptions: " - Navy" }],
  [
    {
      options: [
        { label: "Size", value: "167" },
        { label: "Color", value: "52" },
      ],
    },
    { options: "Navy/M", gtmVariant: "M", gtmDimension: "Navy" },
  ],
])("formats the cart item %j", (item, expected) => expect(new CartItemHelper(item)).toMatchObject(expected));
