/**
 * The catalogue of the company's server. Production builds don't require these settings, but print the values that they
 * use, because the values of another server would differ.
 */
export const catalogDefaults = {
  EXPO_PUBLIC_PRODUCTION_PICTURE_FOLDER: "bab90ea924d2169442c3d90b18a8dd80",
  EXPO_PUBLIC_PRODUCTION_DETAIL_PICTURE_FOLDER: "f66a825c95de6ea7b2776658ca367f02",
  EXPO_PUBLIC_PRODUCTION_ATTRIBUTE_SET: "13",
  EXPO_PUBLIC_FLASH_SALE_CATEGORY: "893",
};
