import { getInitials } from "./getInitials";

test.each([
  [["Ayu", "Lestari"], "AL"],
  [["Budi"], "B"],
  [["Suharto", "."], "S"],
  [["Ayu", "", " Lestari"], "AL"],
])("%j has the initials %s", (names, initials) => expect(getInitials(names)).toBe(initials));
