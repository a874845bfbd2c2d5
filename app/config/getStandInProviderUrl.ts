/**
 * Browsers treat "localhost" and "127.0.0.1" as two websites, although both are the same server. The stand-in's payment
 * provider uses the name that the shop doesn't use, because real providers are other websites, too.
 */
export const getStandInProviderUrl = (standInUrl: string): string =>
  standInUrl.replace(/localhost|127\.0\.0\.1/, (host) => (host === "localhost" ? "127.0.0.1" : "localhost"));
