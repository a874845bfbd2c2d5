/** Analytics events contain this text instead of an empty value. */
export const NOT_AVAILABLE = "Not Available";
