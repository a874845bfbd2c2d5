import { uuid } from "expo";
import type { randomValues as contract } from "./randomValues";

// The system's random identifiers are the secure source at hand. Two digits of each are fixed, in the third and fourth
// group: the twelve bytes around them are random.
function randomHex(): string {
  const digits = uuid.v4().replaceAll("-", "");
  return digits.slice(0, 12) + digits.slice(20);
}

export const randomValues: typeof contract = (count) => {
  const bytes = new Uint8Array(count);
  let digits = "";
  for (let index = 0; index < count; index++) {
    if (!digits) digits = randomHex();
    bytes[index] = Number.parseInt(digits.slice(0, 2), 16);
    digits = digits.slice(2);
  }
  return bytes;
};
