/** Lets shoppers drag horizontal lists with the mouse. Does nothing on phones. */
export type DragScroll = { enable(): void };

export declare const dragScroll: DragScroll;
