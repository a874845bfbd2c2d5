import type { fontScale as contract } from "./fontScale";

/** A browser may be set to larger letters, and tells no page of it. */
function measureFontScale() {
  const letter = document.createElement("span");
  letter.style.cssText = "position: absolute; font-size: 12px; line-height: 1";
  letter.textContent = "A";
  document.body.append(letter);
  const { height } = letter.getBoundingClientRect();
  letter.remove();
  return height / 12;
}

export const fontScale: typeof contract = measureFontScale();
