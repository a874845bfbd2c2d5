/**
 * Returns the URL of the stand-in's payment provider. It uses "127.0.0.1" if the shop uses "localhost", and "localhost" if
 * the shop uses "127.0.0.1". Browsers then treat the provider as another website, as they do with real providers.
 */
export const getStandInProviderUrl = (standInUrl: string): string =>
  standInUrl.replace(/localhost|127\.0\.0\.1/, (host) => (host === "localhost" ? "127.0.0.1" : "localhost"));
