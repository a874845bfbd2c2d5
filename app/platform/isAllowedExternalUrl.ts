const ALLOWED_SCHEMES = ["http", "https", "mailto", "tel"];

/**
 * Links come from campaigns, back-end texts and foreign pages: anything that could run or read code stays shut. `wallets`
 * are the schemes of the applications that the shopper is paying with.
 */
export function isAllowedExternalUrl(url: string, walletSchemes: readonly string[] = []): boolean {
  const scheme = /^\s*([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  return scheme !== undefined && [...ALLOWED_SCHEMES, ...walletSchemes].includes(scheme);
}
