/** Includes the curly quotes, which iPhones type instead of the straight ones. */
export const REGEX_VALID_SPECIAL_CHAR = /['"‘’“”<>]/g;

export const REGEXP = {
  EMAIL:
    /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/i,
  /** Not anchored: the sign-in form accepts any text that contains a phone number. */
  PHONE: /\+?\d{9,14}/,
} as const;

export const KEYBOARD_TYPE = {
  NUMBER_PAD: "number-pad",
  DECIMAL_PAD: "decimal-pad",
  NUMERIC: "numeric",
  EMAIL_ADDRESS: "email-address",
  PHONE_PAD: "phone-pad",
} as const;
