/** The symbols of a Code 128 barcode, ordered by value. Each has six digits: the widths of its bars and gaps. */
const SYMBOLS =
  "212222222122222221121223121322131222122213122312132212221213221312231212112232122132122231113222123122123221" +
  "223211221132221231213212223112312131311222321122321221312212322112322211212123212321232121111323131123131321" +
  "112313132113132311211313231113231311112133112331132131113123113321133121313121211331231131213113213311213131" +
  "311123311321331121312113312311332111314111221411431111111224111422121124121421141122141221112214112412122114" +
  "122411142112142211241211221114413111241112134111111242121142121241114212124112124211411212421112421211212141" +
  "214121412121111143111341131141114113114311411113411311113141114131311141411131211412211214211232";

const SYMBOL_LENGTH = 6;
const SWITCH_TO_TEXT = 100;
const START_TEXT = 104;
const START_DIGITS = 105;
const STOP = "2331112";

/** Encodes digits in pairs. A pair takes only one symbol, so the bars are wider and easier to scan. */
function toBarcodeValues(text: string): number[] {
  const toTextValues = (part: string) => Array.from(part, (character) => character.charCodeAt(0) - 32);
  if (!/^\d{2,}$/.test(text)) return [START_TEXT, ...toTextValues(text)];
  const pairs = text.match(/\d\d/g) ?? [];
  const digitValues = [START_DIGITS, ...pairs.map(Number)];
  const oddDigit = text.slice(pairs.length * 2);
  return oddDigit ? [...digitValues, SWITCH_TO_TEXT, ...toTextValues(oddDigit)] : digitValues;
}

const getSymbolWidths = (value: number) => SYMBOLS.slice(value * SYMBOL_LENGTH, (value + 1) * SYMBOL_LENGTH);

/**
 * Returns the widths of bars and gaps, such as `[2, 1, 1, 2, 1, 4, …]`, starting with a bar. The list is empty if the
 * text isn't printable ASCII.
 */
export function encodeCode128(text: string): number[] {
  if (!/^[ -~]+$/.test(text)) return [];
  const values = toBarcodeValues(text);
  // For the checksum, each value is multiplied by its position. The start symbol at position 0 counts once.
  const checksum = values.reduce((sum, value, index) => sum + value * Math.max(index, 1), 0) % 103;
  // The symbol of each value is a text of six widths. For example, the symbol of 0 is "212222".
  const widths = [...values, checksum].map(getSymbolWidths).join("") + STOP;
  return Array.from(widths, Number);
}
