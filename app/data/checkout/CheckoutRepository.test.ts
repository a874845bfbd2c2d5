import { testShop } from "../testShop";
import { CheckoutRepository } from "./CheckoutRepository";

const plan = { id: "30_days", tenure: "1" };

test.each<[string, unknown]>([
  ["a record of plans", [{ "30_days": plan }]],
  ["a list of plans", [[plan]]],
  ["records with numeric keys", { 0: { 0: plan } }],
  ["the list after an empty text", ["", [plan]]],
  ["the list after a text", ["-", [plan]]],
  ["the list after 0", [0, [plan]]],
  ["the list after `false`", [false, [plan]]],
  ["the list after `null`", [null, [plan]]],
  ["the list after an empty record", [{}, [plan]]],
])("reads a product's Kredivo plans from %s", async (_name, response) => {
  testShop({ "GET rest/V1/checkout/kerdivo/pdp/payment-installment": response });
  expect(await CheckoutRepository.create().getKredivoDetail(7)).toMatchObject([[{ id: "30_days", tenure: 1 }]]);
});
