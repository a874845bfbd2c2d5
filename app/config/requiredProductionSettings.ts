/** Production builds fail without these settings, because their default values are only for development. */
export const requiredProductionSettings = [
  "PRODUCTION_ENDPOINT",
  "PRODUCTION_TOKEN",
  "PRODUCTION_MIDTRANS_ADDRESS",
  "PRODUCTION_MIDTRANS_CLIENT_KEY",
  "PRODUCTION_KLEVU_BANNER_ID",
  "WEB_ADDRESS",
  "SEARCH_BANNER_ADDRESS",
  "FONT_ADDRESS",
  "GOPAY_TOP_UP_HELP",
  "OVO_TOP_UP_HELP",
  "BANK_ACCOUNT_HOLDER",
  "BANK_ACCOUNT_NOBU",
  "BANK_ACCOUNT_CIMB_NIAGA",
  "BANK_ACCOUNT_BNI",
  "BANK_ACCOUNT_BRI",
].map((name) => `EXPO_PUBLIC_${name}`);
