export const REGEX_VALID_SPECIAL_CHAR = /['"<>]/g;

export const REGEXP = {
  EMAIL:
    /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/i,
  /** Found anywhere in a text: the sign-in form takes such a text for a phone number. */
  PHONE: /\+?\d{9,14}/,
} as const;

/** Kinds of form fields: they set the check and the keyboard. */
export const TEXT_INPUT_TYPE = {
  PHONE: "phone",
  PASSWORD: "password",
  EMAIL: "email",
  NAME: "name",
  DOB: "dob",
  NOMOR: "nomor",
  CODE: "code",
  NAME_PRODUCT: "nameProduct",
  NUMBER_PRODUCT: "numberProduct",
  REASON: "reason",
  NOMOR_ORDER: "nomorOrder",
  AMOUNT_TRANSFERRED: "amountTransferred",
} as const;

/** Keyboards of text inputs. */
export const KEYBOARD_TYPE = {
  NUMBER_PAD: "number-pad",
  DECIMAL_PAD: "decimal-pad",
  NUMERIC: "numeric",
  EMAIL_ADDRESS: "email-address",
  PHONE_PAD: "phone-pad",
} as const;
