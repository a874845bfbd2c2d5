/**
 * Makes a tap work even if the button moves, or is covered by a loading indicator, before the finger is lifted. This
 * happens when the tap takes the focus from a text input. Does nothing on phones.
 */
export type TapCorrection = { enable(): void };

export declare const tapCorrection: TapCorrection;
