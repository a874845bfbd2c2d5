import { CurrencyHelper } from "./CurrencyHelper";

test.each([
  [329000, "Rp 329.000"],
  [7654321, "Rp 7.654.321"],
  [999, "Rp 999"],
  [-5000, "Rp -5.000"],
  ["150000.0000", "Rp 150.000"],
  [0, "Rp 0"],
  [undefined, "Rp 0"],
  ["gratis", "Rp 0"],
])("formats %p as %p", (amount, text) => expect(CurrencyHelper.getFormattedPrice("IDR", amount)).toBe(text));
