import { toSignInIdentity } from "./phoneNumberFormats";

test.each([
  ["+62", "081298765432", "081298765432"],
  ["62", "081298765432", "081298765432"],
  ["+65", "81234567", "+6581234567"],
])("with the dial code %s, members sign in with the number %s as %s", (dialCode, number, identity) =>
  expect(toSignInIdentity({ dialCode, number })).toBe(identity),
);
