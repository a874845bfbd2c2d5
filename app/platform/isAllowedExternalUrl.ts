const ALLOWED_SCHEMES = ["http", "https", "mailto", "tel"];

/**
 * Links come from campaigns, the back end and other sites, so schemes that could run code or read files are forbidden.
 * `walletSchemes` are the URL schemes of the wallet that the shopper is paying with.
 */
export function isAllowedExternalUrl(url: string, walletSchemes: readonly string[] = []): boolean {
  const scheme = /^\s*([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  return scheme !== undefined && [...ALLOWED_SCHEMES, ...walletSchemes].includes(scheme);
}
