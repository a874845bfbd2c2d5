/** Rows of tiles follow a pressed mouse as they follow a finger. Phones bring that themselves. */
export type DragScroll = { enable(): void };

export declare const dragScroll: DragScroll;
