/**
 * Returns the URL of the stand-in's payment provider. Real providers are other websites than the shop. Browsers treat
 * "localhost" and "127.0.0.1" as different websites, so this function replaces the shop's host with the other name.
 */
export const getStandInProviderUrl = (standInUrl: string): string =>
  standInUrl.replace(/localhost|127\.0\.0\.1/, (host) => (host === "localhost" ? "127.0.0.1" : "localhost"));
