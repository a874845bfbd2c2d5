/**
 * Requests for which all builds for Integration and Staging can return sample data. Enable one to work on a screen before
 * the back end supports it.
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

export const isMockEnabled = (path: string): boolean => enabledByPath[path] ?? false;

export async function mockData<Body>(path: string): Promise<Body> {
  // Import the sample data only here, because production builds never need it.
  const { mockPayloads } = await import("./mockPayloads");
  if (!(path in mockPayloads)) throw { status: 404, message: "Mock data not found" };
  return mockPayloads[path] as Body;
}
