export const CMS = { HOME_PAGE_ID: "new-mobile-home-page" } as const;

export const CMS_TYPE = {
  Slide: "slider",
  Image: "image",
  ColumnGroup: "column-group",
  Heading: "heading",
  Column: "column",
} as const;

/** Names that editors give to sliders on content pages. Each name has its own layout. */
export const bannerType = {
  COMMON_BANNER: "Common Slider",
  BRAND_POPULAR: "Brand Popular Slider",
  PROMO_BRAND: "Promo Brand Slider",
  PROMO_TERBARU: "Promo Terbaru Slider",
  CATEGORY_POPULAR: "Kategori Populer Slider",
  COUPON_SLIDER: "Coupon Slider",
  BERITA_TERKINI: "Berita Terkini Slider",
  LANDING_CATEGORY_BANNER: "Landing Category Slider",
} as const;

export const PAYMENT_GUIDE_IDENTITY = {
  BANK_TRANSFER_CONVENIENCE_STORE_MOBILE: "payment_guide_bank_transfer_convenience_store_mobile",
  BANK_TRANSFER_PERMATA_MOBILE: "payment_guide_bank_transfer_permata_mobile",
  BANK_TRANSFER_LAINNYA_MOBILE: "payment_guide_bank_transfer_lainnya_mobile",
  NOBU_MOBILE: "payment_guide_nobu_mobile",
  COD_MOBILE: "payment_guide_cod_mobile",
  OVO_MOBILE: "payment_guide_ovo_mobile",
  BANK_TRANSFER_MANDIRI_MOBILE: "payment_guide_bank_transfer_mandiri_mobile",
  BANK_TRANSFER_BCA_MOBILE: "payment_guide_bank_transfer_bca_mobile",
  BANK_TRANSFER_BNI_MOBILE: "payment_guide_bank_transfer_bni_mobile",
  BANK_TRANSFER_BRI_MOBILE: "payment_guide_bank_transfer_bri_mobile",
} as const;

export const WEB_SCREEN_SOURCE = { HELP_CENTER: "HELP_CENTER", BLOG: "BLOG", WEBSITE: "WEBSITE" } as const;

/** Additional space below the bars at the bottom of the screen, on phones with a notch. */
export const MARGIN_BOTTOM = 15;

/** Height of a banner divided by its width. */
export const RATIO_BANNER_IMAGE = { ratio: 1.28 } as const;
