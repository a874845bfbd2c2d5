import { CryptoDigestAlgorithm, digestStringAsync } from "expo-crypto";

export const digest = {
  /** Returns a checksum for the back end, as lower-case hexadecimal text. SHA-1 can't protect secrets. */
  sha1: (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA1, text),
};
