import { normalizePhoneNumber } from "./phoneNumber";

test.each([
  ["+62", "081298765432", "081298765432"],
  ["+62", "+6281298765432", "081298765432"],
  ["+62", "+62081298765432", "081298765432"],
  ["+62", "+62 812-9876-5432", "081298765432"],
  ["+62", "\u202a(0812) 9876.5432\u202c", "081298765432"],
  ["+62", "812999000", "0812999000"],
  ["+62", "62 812 999 000", "0812999000"],
  ["+62", "62", "62"],
  ["62", "+62 812-9876-5432", "081298765432"],
  ["+62", "+6581234567", "+6581234567"],
  ["+65", "081234567", "81234567"],
  ["+65", "+6581234567", "81234567"],
  // Without a plus sign, the first "65" can be a part of the local number, so it stays.
  ["65", "65123456", "65123456"],
])("with the dial code %s, normalizes the number %s to %s", (dialCode, number, expected) => {
  expect(normalizePhoneNumber({ dialCode, number })).toEqual({ dialCode, number: expected });
});

test("uses the dial code that a foreign number contains", () => {
  const known = ["+62", "+65", "+852", ""];
  const normalize = (number: string) => normalizePhoneNumber({ dialCode: "+62", number }, known);
  expect(normalize("+65 8123 4567")).toEqual({ dialCode: "+65", number: "81234567" });
  expect(normalize("+8")).toEqual({ dialCode: "+62", number: "+8" });
  expect(normalizePhoneNumber({ dialCode: "+65", number: "+62 812-9876-5432" }, known).number).toBe("081298765432");
});
