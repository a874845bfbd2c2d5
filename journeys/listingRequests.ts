import type { Shop } from "./openShop.ts";

export const productsPath = "rest/V1/catalog/category/products";

export async function findListingQueries(
  { findRequests }: Shop,
  path = productsPath,
): Promise<Record<string, string>[]> {
  const requests = await findRequests("GET", path);
  return requests.map(({ query }) => Object.fromEntries(new URLSearchParams(query)));
}
