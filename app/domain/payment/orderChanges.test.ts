import { getQuantityMessage } from "./orderChanges";

const skirt = { item_id: 1, name: "Rok", qty: 3 };
const blouse = { item_id: 2, name: "Blus", qty: 2 };
const shoes = { item_id: 3, name: "Sepatu", qty: 1 };

test.each([
  ["the item with too few left", [{ ...skirt, alert_qty: "1" }, { ...blouse, alert_qty: "2" }, shoes], "Rok"],
  ["all items with several pieces if it is unknown how many are left", [skirt, blouse, shoes], "Rok, Blus"],
  [
    "the same items if the unknown number is 0",
    [{ ...skirt, alert_qty: "0" }, blouse, { ...shoes, alert_qty: "0" }],
    "Rok, Blus",
  ],
  ["the only item", [shoes], "Sepatu"],
])("after a rejected quantity, names %s", (_name, items, names) =>
  expect(getQuantityMessage({ items: [{ items: [{ title: "", items }] }] })).toContain(`: ${names}.`),
);
