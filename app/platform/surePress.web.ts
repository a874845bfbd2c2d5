import { ignoreClick } from "./ignoreClick";
import type { SurePress } from "./surePress";

/** Who slides off a button means to leave it, but no finger rests quite still. */
const SLACK = 10;

let start: PointerEvent | undefined;

export const surePress: SurePress = {
  start() {
    window.addEventListener("pointerdown", (down) => (start = down), true);
    // Touches bring it too, when the finger has gone.
    window.addEventListener("mouseup", leadBack, true);
  },
};

function leadBack(up: MouseEvent) {
  const pressed = (start?.target as Element | undefined)?.closest<HTMLElement>('[tabindex="0"]');
  if (!start || !pressed || pressed.contains(up.target as Node)) return;
  const way = Math.hypot(up.clientX - start.clientX, up.clientY - start.clientY);
  if (way > SLACK || pressed.closest("[inert]")) return;
  pressed.click();
  // Some browsers give the press to what holds both places.
  ignoreClick();
}
