/*
 * Compares `digest.sha1` with Node's result. From 56 bytes, SHA-1's padding needs a second block.
 */
import { createHash } from "node:crypto";
import { digest } from "./digest";

test.each(["", "Sari é 🛍", "a".repeat(55), "a".repeat(56), "a".repeat(200)])("sha1 of %s", (text) => {
  expect(digest.sha1(text)).toBe(createHash("sha1").update(text).digest("hex"));
});
