import type { DragScroll } from "./dragScroll";
import { suppressNextClick } from "./suppressNextClick";

const DRAG_THRESHOLD_PX = 6;

/** After the mouse is released, the row scrolls on by its last speed multiplied by this time. */
const GLIDE_MS = 200;

/** If the mouse rests this long before it is released, the row stops at once. */
const REST_MS = 50;

/** The longest time that a browser needs for a smooth scroll. */
const SMOOTH_SCROLL_MS = 600;

export const dragScroll: DragScroll = { enable: () => document.addEventListener("mousedown", startDraggingRow) };

function startDraggingRow(down: MouseEvent) {
  const row = down.button === 0 ? findScrollableRow(down.target) : undefined;
  if (!row) return;
  const initialScrollLeft = row.scrollLeft;
  let isDragging = false;
  let previousMove = down;
  let lastMove = down;

  const drag = (move: MouseEvent) => {
    const distance = down.clientX - move.clientX;
    isDragging ||= Math.abs(distance) >= DRAG_THRESHOLD_PX;
    if (!isDragging) return;
    previousMove = lastMove;
    lastMove = move;
    row.style.scrollSnapType = "none";
    row.scrollLeft = initialScrollLeft + distance;
    document.getSelection()?.removeAllRanges();
  };
  const drop = (up: MouseEvent) => {
    document.removeEventListener("mousemove", drag);
    if (!isDragging) return;
    // Releasing the mouse must not open the tile under the pointer.
    suppressNextClick();
    const isResting = up.timeStamp - lastMove.timeStamp >= REST_MS;
    glideToNearestTile(row, isResting ? 0 : getSpeed(previousMove, lastMove));
  };
  document.addEventListener("mousemove", drag);
  document.addEventListener("mouseup", drop, { once: true });
}

const getSpeed = (from: MouseEvent, to: MouseEvent) =>
  (from.clientX - to.clientX) / Math.max(1, to.timeStamp - from.timeStamp);

function findScrollableRow(target: EventTarget | null): HTMLElement | undefined {
  for (let element = target as HTMLElement | null; element; element = element.parentElement) {
    if (element.matches("input, textarea")) return undefined;
    const isWider = element.scrollWidth > element.clientWidth;
    if (isWider && /auto|scroll/.test(getComputedStyle(element).overflowX)) return element;
  }
  return undefined;
}

/** Scrolls on to the nearest tile. CSS snapping would make the row jump, so it stays off until the row has arrived. */
function glideToNearestTile(row: HTMLElement, speed: number) {
  const target = row.scrollLeft + speed * GLIDE_MS;
  const tiles = [...(row.firstElementChild?.children ?? [])] as HTMLElement[];
  const [nearestPosition] = tiles
    .filter((tile) => getComputedStyle(tile).scrollSnapAlign !== "none")
    .map((tile) => tile.offsetLeft)
    .sort((a, b) => Math.abs(a - target) - Math.abs(b - target));
  // Call `scroll`, because react-native-web replaces the element's `scrollTo`.
  row.scroll({ left: nearestPosition ?? target, behavior: "smooth" });
  setTimeout(() => row.style.removeProperty("scroll-snap-type"), SMOOTH_SCROLL_MS);
}
