import { CryptoDigestAlgorithm, digestStringAsync } from "expo-crypto";

export const digest = {
  /** As lower-case hexadecimal text: the back end checks a device's record with it. Never use it to hide a secret. */
  sha1: (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA1, text),
};
