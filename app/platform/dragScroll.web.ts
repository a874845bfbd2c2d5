import type { DragScroll } from "./dragScroll";
import { suppressNextClick } from "./suppressNextClick";

/** Shorter movements are clicks with an unsteady hand. */
const DRAG_THRESHOLD_PX = 6;

/** A released row scrolls on by the distance that it would cover in this time at its last speed. */
const GLIDE_MS = 200;

/** No browser takes longer for a smooth scroll. */
const SMOOTH_SCROLL_MS = 600;

export const dragScroll: DragScroll = { enable: () => document.addEventListener("mousedown", startDrag) };

function startDrag(down: MouseEvent) {
  const row = down.button === 0 ? findScrollableRow(down.target) : undefined;
  if (!row) return;
  const start = row.scrollLeft;
  let last = down;
  let speed = 0;

  const drag = (move: MouseEvent) => {
    if (last === down && Math.abs(move.clientX - down.clientX) < DRAG_THRESHOLD_PX) return;
    speed = (last.clientX - move.clientX) / Math.max(1, move.timeStamp - last.timeStamp);
    last = move;
    row.style.scrollSnapType = "none";
    row.scrollLeft = start + down.clientX - move.clientX;
    document.getSelection()?.removeAllRanges();
  };
  const drop = (up: MouseEvent) => {
    document.removeEventListener("mousemove", drag);
    if (last === down) return;
    // Releasing the mouse must not open the tile under it.
    suppressNextClick();
    glideToNearestTile(row, up.timeStamp - last.timeStamp < 50 ? speed : 0);
  };
  document.addEventListener("mousemove", drag);
  document.addEventListener("mouseup", drop, { once: true });
}

function findScrollableRow(target: EventTarget | null): HTMLElement | undefined {
  for (let element = target as HTMLElement | null; element; element = element.parentElement) {
    if (element.matches("input, textarea")) return undefined;
    const isWider = element.scrollWidth > element.clientWidth;
    if (isWider && /auto|scroll/.test(getComputedStyle(element).overflowX)) return element;
  }
  return undefined;
}

/** Scrolls on to the nearest snap position. CSS snapping stays off until then, because it would make the row jump. */
function glideToNearestTile(row: HTMLElement, speed: number) {
  const aim = row.scrollLeft + speed * GLIDE_MS;
  const tiles = [...(row.firstElementChild?.children ?? [])] as HTMLElement[];
  const stops = tiles
    .filter((tile) => getComputedStyle(tile).scrollSnapAlign !== "none")
    .map((tile) => tile.offsetLeft)
    .sort((one, other) => Math.abs(one - aim) - Math.abs(other - aim));
  // The scroll views of react-native-web replace the element's `scrollTo`.
  row.scroll({ left: stops[0] ?? aim, behavior: "smooth" });
  setTimeout(() => row.style.removeProperty("scroll-snap-type"), SMOOTH_SCROLL_MS);
}
