import { characterEntitiesHtml4 } from "character-entities-html4";
import { REGEX_VALID_SPECIAL_CHAR, REGEXP } from "../config/inputConstants";

const LOCAL_PHONE = /^\+?\(?08\)?[-\s.]?[1-9]{2}[-\s.]?\d{4,10}$/;
const FOREIGN_PHONE = /^\+?\(?[1-9]\)?[-\s.]{0,2}\d{7,13}$/;

/**
 * The first match counts. Except for Mastercard, the first digits are enough, so that the brand appears while the
 * shopper types.
 */
const CARD_BRANDS = [
  ["Visa", /^4\d{6,}$/],
  ["Mastercard", /^(?:5[1-5]\d\d|222[1-9]|22[3-9]\d|2[3-6]\d\d|27[01]\d|2720)\d{12}$/],
  ["AMEX", /^3[47]/],
  ["Discover", /^(?:6011|65|622(?:12[6-9]|1[3-9]\d|[2-8]\d\d|9[01]\d|92[0-5]))/],
  ["Diners", /^36/],
  ["Diners - Carte Blanche", /^30[0-5]/],
  ["JCB", /^35(?:2[89]|[3-8]\d)/],
  // Only matches numbers with fewer than seven digits, because longer numbers match the Visa pattern first.
  ["Visa Electron", /^(?:4026|417500|4508|4844|4913|4917)/],
] as const;

const CARD_CODES: Record<string, string> = { Mastercard: "MC", Visa: "VI", JCB: "JCB", AMEX: "AE" };

const NAMED_CHARACTERS = new Map(Object.entries({ ...characterEntitiesHtml4, apos: "'" }));

export const decodeHtmlEntities = (text: string) =>
  text.replace(/&(#?\w+);/g, (entity, name: string) => findCharacter(name) ?? entity);

/** `name` is the part between "&" and ";", such as "trade", "AMP", "#8482" or "#x2122". */
function findCharacter(name: string): string | undefined {
  if (!name.startsWith("#")) return NAMED_CHARACTERS.get(name) ?? NAMED_CHARACTERS.get(name.toLowerCase());
  const code = Number(name.replace(/^#(?=x)/i, "0").replace("#", ""));
  const isCharacter = code > 0 && code <= 0x10ffff && !(code >= 0xd800 && code <= 0xdfff);
  return isCharacter ? String.fromCodePoint(code) : undefined;
}

/** For text that isn't shown as HTML. Replaces non-breaking spaces, so that lines can also break there. */
export const decodePlainText = (text: string) => decodeHtmlEntities(text).replaceAll("\u00A0", " ");

/** Matches a `<br>` or the end of an element, and the ends of the outer elements: `2 hari<br></li></ul>` is one line. */
const LINE_END = /(?:<\/?br ?\/?>|<\/(?:p|div|li|[uo]l|h\d)>)\s*(?:<\/(?:div|li|[uo]l|h\d)>\s*)*/gi;

type AddressParts = {
  street?: string[];
  region?: { region?: string };
  city?: string;
  custom_attributes?: { attribute_code: string; value: string }[];
};

export const Utilities = {
  isNullOrUndefined: isEmpty,
  isEmpty,

  isEmailValid: (text: string): boolean => REGEXP.EMAIL.test(text),

  validatePhoneFormat: (phone = "", prefix = "+62"): boolean =>
    (prefix === "+62" || prefix === "62" ? LOCAL_PHONE : FOREIGN_PHONE).test(phone),

  validatePostcode: (text: string): boolean => /^\d{5}$/.test(text),

  validateNormalCharacter: (text: string): boolean => /^[a-z ]+$/i.test(text),

  /** Couriers print only 200 characters of an address. */
  validateAddress({ street = [], region, city = "", custom_attributes = [] }: AddressParts): boolean {
    const district = custom_attributes.find(({ attribute_code }) => attribute_code === "sub_district");
    return [street.join(","), region?.region, city, district?.value].join("").length <= 200;
  },

  getCardType(cardNumber: string): string {
    const digits = cardNumber.replaceAll(" ", "");
    return CARD_BRANDS.find(([, pattern]) => pattern.test(digits))?.[0] ?? "";
  },

  getCardTypeShort: (cardNumber: string): string | undefined => CARD_CODES[Utilities.getCardType(cardNumber)],

  /** Decodes `&amp;` first, because the back end encodes some names twice. */
  unEntity: (text?: string | null): string => decodePlainText((text ?? "").replaceAll("&amp;", "&")).trim(),

  convertHtmlToString: (html?: string | null): string =>
    decodePlainText((html ?? "").replace(LINE_END, "\n").replace(/<[^>]*>/g, "")).trim(),

  replaceSpecialChar: (text: string): string => text.replace(REGEX_VALID_SPECIAL_CHAR, ""),

  /** Removes the `<b>` tags that the search service adds around the typed text. */
  replaceKlevuSuggestionChar: (text: string): string => decodePlainText(text.replace(/<\/?b ?\/?>/gi, "")),

  getRandomArbitrary: (min: number, max: number): number => min + Math.random() * (max - min),
};

function isEmpty(value: unknown): boolean {
  return value === null || value === undefined || (value as { length?: number }).length === 0;
}
