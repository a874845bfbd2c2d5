import { initialsOf } from "./initialsOf";

test.each([
  [["Ayu", "Lestari"], "AL"],
  [["B***i"], "B"],
  [["Ayu", "", " Lestari"], "AL"],
])("the initials of %j are %s", (names, initials) => expect(initialsOf(names)).toBe(initials));
