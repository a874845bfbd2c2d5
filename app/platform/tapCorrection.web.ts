import { suppressNextClick } from "./suppressNextClick";
import type { TapCorrection } from "./tapCorrection";

/** Who slides off a button means to leave it, but no finger rests quite still. */
const MAX_FINGER_MOVEMENT_PX = 10;

let pointerDown: PointerEvent | undefined;

export const tapCorrection: TapCorrection = {
  enable() {
    window.addEventListener("pointerdown", (down) => (pointerDown = down), true);
    // Touches bring it too, when the finger has gone.
    window.addEventListener("mouseup", clickPressedElement, true);
  },
};

function clickPressedElement(up: MouseEvent) {
  const pressed = (pointerDown?.target as Element | undefined)?.closest<HTMLElement>('[tabindex="0"]');
  if (!pointerDown || !pressed || pressed.contains(up.target as Node)) return;
  const way = Math.hypot(up.clientX - pointerDown.clientX, up.clientY - pointerDown.clientY);
  if (way > MAX_FINGER_MOVEMENT_PX || pressed.closest("[inert]")) return;
  pressed.click();
  // Some browsers give the press to what holds both places.
  suppressNextClick();
}
