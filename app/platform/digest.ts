import { CryptoDigestAlgorithm, digestStringAsync } from "expo-crypto";

export const digest = {
  /** Returns lower-case hexadecimal text, a checksum for the back end. SHA-1 can't protect secrets. */
  sha1: (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA1, text),
};
