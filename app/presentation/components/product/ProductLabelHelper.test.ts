import { ProductLabelHelper } from "./ProductLabelHelper";

test.each([
  ["its text for shoppers", { name: "New Rule", cat_txt: "Beli 2 &amp; Hemat" }, "Beli 2 & Hemat"],
  ["its name if it has no text", { name: "New", cat_txt: "" }, "New"],
  ["nothing if the text has a placeholder", { name: "New Rule", cat_txt: "-{SAVE_PERCENT}%" }, ""],
])("shows of a rule %s", (_name, texts, label) => {
  const rule = { products: "55,56", pos: 1, cat_style: "", ...texts };
  expect(new ProductLabelHelper([rule], "56").productLabel.name).toBe(label);
});
