import { percentToStars } from "./reviewStars";

test.each([
  ["80", 4],
  ["81", 5],
  ["0", 0],
  ["", 0],
  [undefined, 0],
])("converts an average of %s percent into %s stars", (percent, stars) => expect(percentToStars(percent)).toBe(stars));
