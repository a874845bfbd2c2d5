const ALLOWED_SCHEMES = ["http", "https", "mailto", "tel"];

/**
 * Forbids schemes that could run code or read files, because links can come from campaigns and other sites.
 * `walletSchemes` are the URL schemes of the wallet that the shopper is paying with.
 */
export function isAllowedExternalUrl(url: string, walletSchemes: readonly string[] = []): boolean {
  const scheme = /^\s*([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  return scheme !== undefined && [...ALLOWED_SCHEMES, ...walletSchemes].includes(scheme);
}
