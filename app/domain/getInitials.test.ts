import { getInitials } from "./getInitials";

test.each([
  [["Ayu", "Lestari"], "AL"],
  [["B***i"], "B"],
  [["Ayu", "", " Lestari"], "AL"],
])("the initials of %j are %s", (names, initials) => expect(getInitials(names)).toBe(initials));
