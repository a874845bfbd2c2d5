/*
 * Lets shared code call `enable` without checking the platform first.
 */
import type { DragScroll } from "./dragScroll";

export const dragScroll: DragScroll = { enable() {} };
