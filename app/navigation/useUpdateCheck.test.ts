/*
 * Checks the comparison of version numbers, including parts with two digits, missing parts and an
 * empty version.
 */
import { isNewerVersion } from "./useUpdateCheck";

test.each([
  ["1.10.0", "1.9.2", true],
  ["1.9.2", "1.9.2", false],
  ["1.9.1", "1.9.2", false],
  ["2.0", "1.9.2", true],
  ["1.9", "1.9.2", false],
  ["", "1.9.2", false],
])("checks whether version %j is newer than %s: %s", (version, installed, expected) =>
  expect(isNewerVersion(version, installed)).toBe(expected),
);
