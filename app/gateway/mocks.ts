/**
 * Requests that a development build can answer from samples instead of asking the back end. Turn one on to work on a
 * screen before its resource exists; an environment with `ignoreMock` always asks.
 */
const enabledByPath: Record<string, boolean> = {
  auth: false,
  getCategory: false,
  promo: false,
  "rest/V1/page-builder/cms-page/mobile-home-page": false,
  "rest/V1/customer/send-otp": false,
  "rest/V1/customer/validate-otp": false,
  "rest/V1/customers/resetPassword": false,
  "rest/V1/filterGroup": true,
  getProductLabel: true,
  "rest/V1/carts/mine/totals": false,
};

/** The path counts as a whole, with its query. */
export const isMockEnabled = (path: string): boolean => enabledByPath[path] ?? false;

/** The same record for every request of a path. */
export async function mockData<Body>(path: string): Promise<Body> {
  // Loaded when asked for: the shop itself never needs it.
  const { mockPayloads } = await import("./mockPayloads");
  if (!(path in mockPayloads)) throw { status: 404, message: "Mock data not found" };
  return mockPayloads[path] as Body;
}
