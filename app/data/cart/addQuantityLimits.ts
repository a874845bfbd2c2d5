import type { ProductRecord } from "../../domain/catalog/Product";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { getString } from "../../theme/getString";
import { ProductRepository } from "../product/ProductRepository";
import { withTimeout } from "../withTimeout";

type Item = Pick<ProductRecord, "name" | "sku" | "qty">;

/** Short, because the shopper is waiting for the error message. */
const LIMITS_TIMEOUT_MS = 3000;

/**
 * Some products have a limit, such as one piece per shopper. If `items` exceed it, the back end's error doesn't say which
 * product and which limit, so this function looks them up.
 */
export async function addQuantityLimits(error: APIError, items: Item[]): Promise<APIError> {
  if (!error.reasons?.includes("quantityTooHigh")) return error;
  const limits = await withTimeout(Promise.all(items.map(describeExceededLimit)), LIMITS_TIMEOUT_MS);
  return { ...error, message: limits?.filter(Boolean).join("\n") || error.message };
}

async function describeExceededLimit({ name = "", sku = "", qty = 0 }: Item): Promise<string> {
  if (qty <= 1) return "";
  const { stock_item } = await ProductRepository.create().getProductStock(sku);
  const limit = stock_item?.max_sale_qty;
  return limit && qty > limit ? getString("quantityLimit", { name, limit }) : "";
}
