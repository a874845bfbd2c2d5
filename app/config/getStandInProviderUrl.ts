/**
 * Returns the URL of the stand-in's payment provider in browsers. Like a real one, the provider is another website than
 * the shop: both names lead to the same server, but browsers treat them as two websites.
 */
export const getStandInProviderUrl = (standInUrl: string): string =>
  standInUrl.replace(/localhost|127\.0\.0\.1/, (host) => (host === "localhost" ? "127.0.0.1" : "localhost"));
