import { type AppleAuthenticationCredential, signInAsync } from "expo-apple-authentication";
import { appleSignIn } from "./appleSignIn.connected";

jest.mock("expo-apple-authentication");

const claims = { sub: "000123.5e20", email: "büdi?~ÿ@contoh.id" };
const identityToken = `e30.${Buffer.from(JSON.stringify(claims)).toString("base64url")}.c2ln`;
const respond = (changes: object) =>
  jest.mocked(signInAsync).mockResolvedValueOnce({
    identityToken,
    authorizationCode: "code",
    email: null,
    fullName: null,
    ...changes,
  } as AppleAuthenticationCredential);

test("reads the e-mail address from the token, because Apple only sends it separately at the first sign-in", async () => {
  respond({});
  expect(await appleSignIn.signIn()).toMatchObject({ identityToken, user: { email: claims.email } });
  respond({ email: "sari@contoh.id" });
  expect(await appleSignIn.signIn()).toMatchObject({ user: { email: "sari@contoh.id" } });
});

test("treats errors like a cancelled sign-in", async () => {
  jest.mocked(signInAsync).mockRejectedValueOnce(new Error("The authorization attempt failed for an unknown reason"));
  expect(await appleSignIn.signIn()).toBeUndefined();
  respond({ identityToken: "damaged" });
  expect(await appleSignIn.signIn()).toBeUndefined();
});
