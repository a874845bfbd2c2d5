import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { createErrorResponse, testShop } from "../testShop";
import { explainCartError } from "./explainCartError";
import { PaymentManager } from "./PaymentManager";

const skirt = { item_id: 1, sku: "R-1", name: "Rok", qty: 2 };
const shoes = { item_id: 2, sku: "S-1", name: "Sepatu", qty: 1 };
const createSection = (item: object, out_of_stock = false) => ({ out_of_stock, items: [{ items: [item] }] });

test.each([
  ["Not enough items for sale", /Periksa jumlahnya: Sepatu\./, true],
  ["Some of the products are out of stock.", /Periksa jumlahnya: Sepatu\./, true],
  ["The requested qty exceeds the maximum qty allowed in shopping cart", /^Batas pembelian Rok: 1 buah\.$/, true],
  ["HEMAT25 coupon exceeds usage limit.", /^HEMAT25 sudah habis dipakai\./, true],
  ["Kartu ditolak.", /^Kartu ditolak\.$/, undefined],
])("explains the rejection of an order with the message %j", async (rawMessage, message, mustChangeCart) => {
  testShop({
    "POST rest/V1/carts/mine/payment-information": createErrorResponse(400, rawMessage),
    "GET rest/V2/carts/mine/totals": { items: [createSection(skirt), createSection(shoes, true)] },
    "GET /rest/V1/stockStatuses/R-1": { qty: 9, stock_status: 1, stock_item: { max_sale_qty: 1 } },
  });
  CustomerHelper.setSignedIn(true);
  const error = await new PaymentManager("5", {}).placeOrder("banktransfer").catch(explainCartError);
  const reasons = mustChangeCart && [expect.any(String)];
  expect(error).toEqual({ status: 400, code: null, message: expect.stringMatching(message), reasons, mustChangeCart });
});
